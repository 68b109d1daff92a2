/*
 * Builds one embed address when the component starts and shows it in an iframe. The template asks
 * for both a current ID and a built address, so an ID that first arrives after `ngOnInit` shows
 * nothing, and a changed ID keeps the first video.
 */
import { ChangeDetectionStrategy, Component, OnInit, booleanAttribute, inject, input } from '@angular/core';
import { VIDEO_HOST_URL } from '@marlo/core/constants/outside-services';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { SafeURL } from '@marlo/core/pipes/safe-url.pipe';

const OPTIONS = '?controlsVisibleOnLoad=false&playerColor=65CADD&settingsControl=false';

/** One video in the video host's own player. */
@Component({
  selector: 'marlo-video-player',
  imports: [SafeURL, TranslationRootModule],
  template: `
    @if (videoID() && videoURL) {
      <div class="component" [class.component--locked]="lockAspectRatio()">
        <iframe
          name="video_embed"
          class="video_embed"
          width="640"
          height="360"
          scrolling="no"
          allowtransparency="true"
          allow="autoplay; fullscreen"
          [title]="'video' | transloco"
          [src]="videoURL | safeURL"
        ></iframe>
      </div>
    }
  `,
  styleUrl: './marlo-video-player.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloVideoPlayerComponent implements OnInit {
  private readonly BASE_URL = `${inject(VIDEO_HOST_URL)}/embed/iframe/`;

  /** Read once, as is `autoplay`; emptied later, it hides the player. */
  readonly videoID = input<string | null>();
  readonly autoplay = input(false, { transform: booleanAttribute });
  /** 16:9, whatever the height of the host. */
  readonly lockAspectRatio = input(false, { transform: booleanAttribute });

  /**
   * Stays empty when there is no ID at the start, and then no iframe is rendered.
   */
  protected videoURL = '';

  ngOnInit(): void {
    const videoID = this.videoID();
    if (videoID) {
      // Encoding keeps the ID within one path segment: `a/b` becomes `a%2Fb`. `OPTIONS` already
      // opens the query with `?`, so autoplay has to be joined with `&`.
      this.videoURL = this.BASE_URL + encodeURIComponent(videoID) + OPTIONS + (this.autoplay() ? '&autoPlay=true' : '');
    }
  }
}

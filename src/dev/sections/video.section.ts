/*
 * Shows the video player with its aspect ratio locked, then starting by itself in a host 8rem
 * high, then without a video. The second id, a/b?c, holds characters that would split a URL if
 * they were not encoded.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MarloVideoPlayerComponent } from '@marlo/shared/common/marlo-video-player/marlo-video-player.component';

@Component({
  selector: 'kit-video',
  imports: [MarloVideoPlayerComponent],
  template: `
    <section id="video">
      <h2>Video, 16:9</h2>
      <div><marlo-video-player lockAspectRatio videoID="welcome" /></div>
      <h2>As high as its host, starting by itself</h2>
      <div style="height: 8rem"><marlo-video-player autoplay videoID="a/b?c" /></div>
      <h2>Without a video: nothing</h2>
      <marlo-video-player />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class VideoSection {}

import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { translate } from '@jsverse/transloco';
import { catchError, firstValueFrom, of } from 'rxjs';
import { Content } from '../../../classes/content/content';
import { Values } from '../../../classes/record';
import { ContentCategory } from '../../../constants/content-types';
import { ContentService } from '../../../services/content/content.service';
import { MAX_PICTURE_SIZE, PickedFiles } from '../../../utils/picture-files';
import { ContentAttachmentType as Type } from './add-content-steps';

/** Wider than `URL_REGEX`, which knows no endings such as ".boutique", and no commas or accents in a path. */
const WEB_ADDRESS = /^https?:\/\/[^\s/?#.]+(\.[^\s/?#.]+)+([/?#]\S*)?$/i;

const CATEGORIES: Record<Type, { own: ContentCategory; team: ContentCategory }> = {
  [Type.NONE]: { own: ContentCategory.UserScript, team: ContentCategory.TeamScript },
  [Type.IMAGE]: { own: ContentCategory.UserImage, team: ContentCategory.TeamImage },
  [Type.VIDEO]: { own: ContentCategory.UserVideo, team: ContentCategory.TeamVideo },
  [Type.URL]: { own: ContentCategory.UserLink, team: ContentCategory.TeamLink },
  [Type.PDF]: { own: ContentCategory.UserPDF, team: ContentCategory.TeamPDF },
};

export function getAttachmentTypeByContentCategory(content: Content): Type {
  const kinds: [Type, boolean][] = [
    [Type.IMAGE, content.isImage()],
    [Type.VIDEO, content.isVideo()],
    [Type.PDF, content.isPDF()],
    [Type.URL, content.isLink()],
  ];
  return kinds.find(([, fits]) => fits)?.[0] ?? Type.NONE;
}

/** The picture or the address that goes with an item while it is added or edited. */
@Directive()
export abstract class ContentAttachmentBase {
  private readonly contentService = inject(ContentService);

  protected readonly Type = Type;

  readonly maxFileSize = MAX_PICTURE_SIZE;
  readonly selectedAttachmentType = signal(Type.NONE);
  /** An edited item still has what it was stored with. */
  readonly keepsStoredAttachment = signal(false);
  readonly newFile = signal<File | undefined>(undefined);
  /** Why the last picture was refused. */
  readonly errorMessage = signal('');

  readonly urlForm = new FormGroup({
    newURL: new FormControl('', { nonNullable: true, validators: Validators.pattern(WEB_ADDRESS) }),
  });
  readonly newURL = toSignal(this.urlForm.controls.newURL.valueChanges, { initialValue: '' });

  readonly contentAttachmentValid = computed(() => {
    switch (this.selectedAttachmentType()) {
      case Type.NONE:
        return false;
      case Type.IMAGE:
        return !!this.newFile() && !this.errorMessage();
      default:
        return WEB_ADDRESS.test(this.newURL());
    }
  });

  selectContentType(type: Type): void {
    this.selectedAttachmentType.set(type);
    this.keepsStoredAttachment.set(false);
    this.removeSelectedImage();
  }

  onSelectImage({ addedFiles: [added], rejectedFiles: [rejected] }: PickedFiles): void {
    const key = rejected?.reason === 'size' ? 'global.message.filesize-15mb' : 'add-content.message.not_a_picture';
    this.errorMessage.set(rejected ? translate(key) : '');
    this.newFile.update(earlier => added ?? earlier);
  }

  removeSelectedImage(): void {
    this.newFile.set(undefined);
    this.errorMessage.set('');
  }

  removeAttachment(): void {
    this.selectContentType(Type.NONE);
    this.urlForm.reset();
  }

  getUserCategoryTypeByAttachmentType(): ContentCategory {
    return CATEGORIES[this.selectedAttachmentType()].own;
  }

  getTeamCategoryTypeByAttachmentType(): ContentCategory {
    return CATEGORIES[this.selectedAttachmentType()].team;
  }

  /** What the attachment writes into the record. A new address decides by itself whether it is a video or a link. */
  protected async attachmentFields(stored: Content | undefined): Promise<Values<Content>> {
    if (stored && this.keepsStoredAttachment()) {
      return { category: CATEGORIES[getAttachmentTypeByContentCategory(stored)].own };
    }
    const type = this.selectedAttachmentType();
    const category = this.getUserCategoryTypeByAttachmentType();
    const cleared = { category, url: '', thumbnail_url: '', file_url: null };
    if (type === Type.IMAGE) {
      // an earlier picture stays until the new one has arrived
      return cleared;
    }
    if (type === Type.NONE) {
      return { ...cleared, image_url: null };
    }
    const url = this.newURL();
    const link = { ...cleared, image_url: null, url, category: ContentCategory.UserLink };
    return new Content({ url }).isVideo()
      ? { ...link, category: ContentCategory.UserVideo, thumbnail_url: await this.stillOf(url) }
      : link;
  }

  /** A video is worth keeping without its picture, too. */
  private stillOf(url: string): Promise<string> {
    return firstValueFrom(this.contentService.getVideoThumbnailURL(url).pipe(catchError(() => of(''))));
  }
}

const YOUTUBE_LINK =
  /^(?:https?:\/\/)?(?:www\.)?(?:youtu\.be\/|youtube\.com\/(?:embed\/|v\/|watch\?v=|watch\?.+&v=))([\w-]{11})\S*$/;
const VIMEO_LINK = /^(?:https?:\/\/)?(?:www\.)?vimeo\.com\/\d/;

/** The id of the video to which a YouTube link leads. */
export function youtubeVideoID(url: string | null | undefined): string | undefined {
  return YOUTUBE_LINK.exec(url ?? '')?.[1];
}

export function isVimeoLink(url: string | null | undefined): boolean {
  return VIMEO_LINK.test(url ?? '');
}

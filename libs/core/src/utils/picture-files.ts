/** In bytes. */
export const MAX_PICTURE_SIZE = 15_000_000;

export interface PickedFiles {
  addedFiles: File[];
  rejectedFiles: { file: File; reason: 'type' | 'size' }[];
}

/** One picture at a time: of several files the first counts. */
export function checkPicture(files: ArrayLike<File> | null | undefined, maxFileSize: number): PickedFiles {
  const file = files?.[0];
  if (!file) {
    return { addedFiles: [], rejectedFiles: [] };
  }
  const reason = !file.type.startsWith('image/') ? 'type' : file.size > maxFileSize ? 'size' : undefined;
  return reason ? { addedFiles: [], rejectedFiles: [{ file, reason }] } : { addedFiles: [file], rejectedFiles: [] };
}

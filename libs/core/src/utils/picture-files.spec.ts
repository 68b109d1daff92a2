import { MAX_PICTURE_SIZE, checkPicture } from './picture-files';

describe('checkPicture', () => {
  it.each([
    ['image/jpeg', 15_000_000, 1, []],
    ['image/jpeg', 15_000_001, 0, ['size']],
    ['application/pdf', 15_000_001, 0, ['type']],
  ])('%s of %i bytes', (type, size, added, reasons) => {
    const { addedFiles, rejectedFiles } = checkPicture([{ type, size } as File], MAX_PICTURE_SIZE);
    expect([addedFiles.length, rejectedFiles.map(({ reason }) => reason)]).toEqual([added, reasons]);
  });
});

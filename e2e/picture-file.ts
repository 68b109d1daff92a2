import type { Page } from 'playwright-core';

/** A file for a file input: a picture whose left half is red, and whose right half is blue. */
export async function pictureFile(page: Page, width = 900, height = 600) {
  const address = await page.evaluate(
    size => {
      const canvas = Object.assign(document.createElement('canvas'), size);
      const context = canvas.getContext('2d')!;
      ['#f00', '#00f'].forEach((colour, half) => {
        context.fillStyle = colour;
        context.fillRect((half * size.width) / 2, 0, size.width / 2, size.height);
      });
      return canvas.toDataURL();
    },
    { width, height },
  );
  return { name: 'picture.png', mimeType: 'image/png', buffer: Buffer.from(address.split(',')[1], 'base64') };
}

import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

const FILE_NAME = 'Prospects.csv';
/** A browser reads the download some time after the click. */
const DOWNLOAD_MS = 60_000;

/** Hands the exported prospects to the user: to an app of their choice on a phone, as a download in a browser. */
@Injectable({ providedIn: 'root' })
export class FilesService {
  private readonly platform = inject(PlatformService);

  /** Each export replaces the last. Rejects if the text is damaged, or can't be written or opened. */
  async writeFile(fileBase64: string): Promise<void> {
    const bytes = Uint8Array.from(atob(fileBase64), character => character.charCodeAt(0));
    // spreadsheets know the encoding by the byte order mark, so it stays
    const downloadedFile = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(bytes);
    if (this.platform.isNative) {
      await this.openWith(downloadedFile);
    } else {
      this.download(downloadedFile);
    }
  }

  private async openWith(data: string): Promise<void> {
    const [{ Directory, Encoding, Filesystem }, { FileOpener }] = await Promise.all([
      import('@capacitor/filesystem'),
      import('@capacitor-community/file-opener'),
    ]);
    const writeFileDirectory = this.platform.isIOS ? Directory.Documents : Directory.Data;
    const { uri } = await Filesystem.writeFile({
      path: FILE_NAME,
      directory: writeFileDirectory,
      encoding: Encoding.UTF8,
      data,
    });
    await FileOpener.open({ filePath: uri, contentType: 'text/plain', openWithDefault: false });
  }

  private download(text: string): void {
    const href = URL.createObjectURL(new Blob([text], { type: 'text/csv' }));
    Object.assign(document.createElement('a'), { href, download: FILE_NAME }).click();
    setTimeout(() => URL.revokeObjectURL(href), DOWNLOAD_MS);
  }
}

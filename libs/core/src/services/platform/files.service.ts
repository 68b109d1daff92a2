import { Injectable, inject } from '@angular/core';
import type { WriteFileOptions } from '@capacitor/filesystem';
import { dataUrlOf } from '../../utils/data-url';
import { PlatformService } from './platform.service';

const FILE_NAME = 'Prospects.csv';
/** A browser reads the download some time after the click. */
const DOWNLOAD_MS = 60_000;

/** Hands exports to the user: to an app of their choice on a phone, as a download in a browser. */
@Injectable({ providedIn: 'root' })
export class FilesService {
  private readonly platform = inject(PlatformService);

  /** The prospects. Each export replaces the last. Rejects if the text is damaged, or can't be written or opened. */
  async writeFile(fileBase64: string): Promise<void> {
    const bytes = Uint8Array.from(atob(fileBase64), character => character.charCodeAt(0));
    // spreadsheets know the encoding by the byte order mark, so it stays
    const downloadedFile = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(bytes);
    if (!this.platform.isNative) {
      return this.download(new Blob([downloadedFile], { type: 'text/csv' }), FILE_NAME);
    }
    const { Directory, Encoding } = await import('@capacitor/filesystem');
    const writeFileDirectory = this.platform.isIOS ? Directory.Documents : Directory.Data;
    const file = { path: FILE_NAME, directory: writeFileDirectory, encoding: Encoding.UTF8, data: downloadedFile };
    await this.openWith(file, 'text/plain');
  }

  /** Any other file. A phone keeps it only as long as it has room. Rejects if it can't be written or opened. */
  async handOver(file: File): Promise<void> {
    if (!this.platform.isNative) {
      return this.download(file, file.name);
    }
    const [{ Directory }, dataUrl] = await Promise.all([import('@capacitor/filesystem'), dataUrlOf(file)]);
    const data = dataUrl.slice(dataUrl.indexOf(',') + 1);
    // the only type under which apps offer to open such text
    const contentType = file.name.endsWith('.csv') ? 'text/csv' : file.type;
    await this.openWith({ path: file.name, directory: Directory.Cache, data }, contentType);
  }

  private async openWith(file: WriteFileOptions, contentType: string): Promise<void> {
    const [{ Filesystem }, { FileOpener }] = await Promise.all([
      import('@capacitor/filesystem'),
      import('@capacitor-community/file-opener'),
    ]);
    const { uri } = await Filesystem.writeFile(file);
    await FileOpener.open({ filePath: uri, contentType, openWithDefault: false });
  }

  private download(file: Blob, name: string): void {
    const href = URL.createObjectURL(file);
    Object.assign(document.createElement('a'), { href, download: name }).click();
    setTimeout(() => URL.revokeObjectURL(href), DOWNLOAD_MS);
  }
}

import { Injectable, inject } from '@angular/core';
import type { WriteFileOptions } from '@capacitor/filesystem';
import { dataUrlOf } from '../../utils/data-url';
import { PlatformService } from './platform.service';

const FILE_NAME = 'Prospects.csv';
/** Holds all other exports, so that they can be deleted together. */
const EXPORTS_FOLDER = 'exports';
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
    const { Encoding } = await import('@capacitor/filesystem');
    const file = { ...(await this.prospectsFile()), encoding: Encoding.UTF8, data: downloadedFile };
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
    const path = `${EXPORTS_FOLDER}/${file.name}`;
    await this.openWith({ path, directory: Directory.Cache, data, recursive: true }, contentType);
  }

  /** A phone keeps no export beyond its user's session. */
  async deleteExports(): Promise<void> {
    if (this.platform.isNative) {
      const { Directory, Filesystem } = await import('@capacitor/filesystem');
      // each fails where there is nothing to delete
      await Promise.allSettled([
        Filesystem.deleteFile(await this.prospectsFile()),
        Filesystem.rmdir({ path: EXPORTS_FOLDER, directory: Directory.Cache, recursive: true }),
      ]);
    }
  }

  private async prospectsFile() {
    const { Directory } = await import('@capacitor/filesystem');
    return { path: FILE_NAME, directory: this.platform.isIOS ? Directory.Documents : Directory.Data };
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

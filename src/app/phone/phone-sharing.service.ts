import { Injectable, inject } from '@angular/core';
import { attempt } from '@shared/helpers/attempt';
import { PlatformService } from './platform.service';

export interface SharedFile {
  readonly name: string;
  /** Base64. */
  readonly content: string;
  /** For example "image/jpeg". */
  readonly type: string;
}

/** Only shared files lie in this folder of the phone's cache. */
const FOLDER = 'shared';

/** Shares texts and files with other apps. */
@Injectable({ providedIn: 'root' })
export class PhoneSharingService {
  private readonly native = inject(PlatformService).native;

  /**
   * Ends when the phone's share sheet closes, shared or not. Fails when the phone can't write the file. A browser
   * downloads the file instead.
   */
  async shareFile({ name, content, type }: SharedFile): Promise<void> {
    if (!this.native) return download(name, `data:${type};base64,${content}`);
    const [{ Filesystem, Directory }, { Share }] = await Promise.all([
      import('@capacitor/filesystem'),
      import('@capacitor/share'),
    ]);
    await this.deleteFiles();
    // The name contains data of the bank, and must not point to another folder.
    const path = `${FOLDER}/${name.replace(/[/\\]/g, '-')}`;
    const file = { path, data: content, directory: Directory.Cache, recursive: true };
    const written = await attempt(() => Filesystem.writeFile(file));
    if (!written) throw new Error('The phone cannot write the file');
    await Share.share({ files: [written.uri] }).catch(ignoreCancelled);
  }

  /** Deletes the files that were shared before. The other app may still read a file after the share sheet has closed. */
  async deleteFiles(): Promise<void> {
    if (!this.native) return;
    const { Filesystem, Directory } = await import('@capacitor/filesystem');
    // It fails when there are none.
    await attempt(() => Filesystem.rmdir({ path: FOLDER, directory: Directory.Cache, recursive: true }));
  }

  async shareText(text: string): Promise<void> {
    const { Share } = await import('@capacitor/share');
    await Share.share({ text }).catch(ignoreCancelled);
  }

  async copyText(text: string): Promise<void> {
    if (!this.native) return navigator.clipboard.writeText(text);
    // Android's web view refuses the browser's clipboard.
    const { Clipboard } = await import('@capacitor/clipboard');
    await Clipboard.write({ string: text });
  }
}

/** The plugin also fails when the user closes the share sheet. */
const ignoreCancelled = (): void => undefined;

function download(name: string, address: string): void {
  const link = document.createElement('a');
  link.download = name;
  link.href = address;
  link.click();
}

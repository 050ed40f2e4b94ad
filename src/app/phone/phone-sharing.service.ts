import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

export interface SharedFile {
  readonly name: string;
  /** Base64. */
  readonly content: string;
  /** For example "image/jpeg". */
  readonly type: string;
}

/** Shares texts and files with other apps. */
@Injectable({ providedIn: 'root' })
export class PhoneSharingService {
  private readonly native = inject(PlatformService).native;

  /** Ends when the phone's share sheet closes, shared or not. A browser downloads the file instead. */
  async shareFile({ name, content, type }: SharedFile): Promise<void> {
    if (!this.native) return download(name, `data:${type};base64,${content}`);
    const [{ Filesystem, Directory }, { Share }] = await Promise.all([
      import('@capacitor/filesystem'),
      import('@capacitor/share'),
    ]);
    // The name contains data of the bank, and must not point to another folder.
    const path = name.replace(/[/\\]/g, '-');
    const { uri } = await Filesystem.writeFile({ path, data: content, directory: Directory.Cache });
    await Share.share({ files: [uri] }).catch(ignoreCancelled);
  }

  async shareText(text: string): Promise<void> {
    const { Share } = await import('@capacitor/share');
    await Share.share({ text }).catch(ignoreCancelled);
  }

  async copyText(text: string): Promise<void> {
    await navigator.clipboard.writeText(text);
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

import { Injectable, inject } from '@angular/core';
import { PlatformService } from './platform.service';

export interface SharedFile {
  readonly name: string;
  /** Base64. */
  readonly content: string;
  /** For example "image/jpeg". */
  readonly type: string;
}

/** Hands texts and files to the phone's other apps. */
@Injectable({ providedIn: 'root' })
export class PhoneSharingService {
  private readonly native = inject(PlatformService).native;

  /** Answers when the phone's share sheet is gone, whatever came of it. A browser downloads the file instead. */
  async shareFile({ name, content, type }: SharedFile): Promise<void> {
    if (!this.native) return download(name, `data:${type};base64,${content}`);
    const [{ Filesystem, Directory }, { Share }] = await Promise.all([
      import('@capacitor/filesystem'),
      import('@capacitor/share'),
    ]);
    // The name comes from the bank's data and must not lead out of the folder.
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

/** The plugin reports a user who changed his mind as a failure. */
const ignoreCancelled = (): void => undefined;

function download(name: string, address: string): void {
  const link = document.createElement('a');
  link.download = name;
  link.href = address;
  link.click();
}

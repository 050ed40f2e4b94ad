import { inject, Pipe, PipeTransform, SecurityContext } from '@angular/core';
import { DomSanitizer, SafeHtml } from '@angular/platform-browser';

/** Cleans markup from outside. Only the suffix is not cleaned: it must be fixed markup of the calling screen. */
@Pipe({ name: 'safe' })
export class SafePipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(value: string | null | undefined, kind: string, suffix = ''): SafeHtml {
    if (kind !== 'html') throw new Error(`Invalid safe type specified: ${kind}`);
    const clean = this.sanitizer.sanitize(SecurityContext.HTML, value ?? '') ?? '';
    return this.sanitizer.bypassSecurityTrustHtml(clean + suffix);
  }
}

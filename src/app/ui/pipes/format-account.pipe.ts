import { Injectable, Pipe, PipeTransform } from '@angular/core';

/** Adds hyphens to account numbers: the CCI for other banks (20 digits) and the bank's own numbers (13). */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'formatAccount' })
export class FormatAccountPipe implements PipeTransform {
  transform<Value extends string | null | undefined>(value: Value): Value | string {
    if (value?.length === 20) return value.replace(/^(.{3})(.{3})(.{12})/, '$1-$2-$3-');
    if (value?.length === 13) return value.replace(/^.{3}/, '$&-');
    return value;
  }
}

import { Injectable, Pipe, PipeTransform } from '@angular/core';

/** Hyphens for account codes of other banks (20 characters) and account numbers of our own (13). */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'formatAccount' })
export class FormatAccountPipe implements PipeTransform {
  transform<Value extends string | null | undefined>(value: Value): Value | string {
    if (value?.length === 20) return value.replace(/^(.{3})(.{3})(.{12})/, '$1-$2-$3-');
    if (value?.length === 13) return value.replace(/^.{3}/, '$&-');
    return value;
  }
}

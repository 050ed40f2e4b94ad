import { Injectable, Pipe, PipeTransform } from '@angular/core';
import { GlobalHelper } from '@shared/helpers/global.helper';

/** One word of a text, by default the first, such as the first name in a greeting. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'truncateString' })
export class TruncateStringPipe implements PipeTransform {
  transform(value: string | null | undefined, block = 0, separator = ' '): string {
    return GlobalHelper.truncateString(value, block, separator);
  }
}

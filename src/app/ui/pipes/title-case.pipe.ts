import { Pipe, PipeTransform } from '@angular/core';

/** "TEXTILES QUILLAVANTA S.A.C." as "Textiles Quillavanta S.A.C.". Angular's own pipe would end it with "S.a.c.". */
@Pipe({ name: 'titlecase' })
export class TitleCasePipe implements PipeTransform {
  transform(value: string | null | undefined): string {
    const words = /[\p{L}\p{M}\p{N}]+/gu;
    return (value ?? '').replace(words, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase());
  }
}

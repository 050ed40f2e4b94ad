import { Pipe, type PipeTransform } from '@angular/core';

/** Shows "-" for a text or a number that the bank has left out. */
@Pipe({ name: 'orDash' })
export class OrDashPipe implements PipeTransform {
  transform(value: string | number | null | undefined): string {
    return `${value ?? ''}` || '-';
  }
}

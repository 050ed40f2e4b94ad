import { Pipe, PipeTransform } from '@angular/core';

@Pipe({ name: 'obfuscateAccount' })
export class ObfuscateAccountPipe implements PipeTransform {
  transform(value: string | null | undefined): string | undefined {
    // A missing number.
    if (value === '-') return value;
    return value ? `${value.slice(0, 3)}-*******${value.slice(-3)}` : undefined;
  }
}

import { Pipe, PipeTransform } from '@angular/core';

/** Adds a unit to a value: "18.5%". A missing value reads "-", without a unit. */
@Pipe({ name: 'unit' })
export class UnitPipe implements PipeTransform {
  transform(value: number | string | null | undefined, unit: string): string {
    return value == null || value === '-' ? '-' : `${value}${unit}`;
  }
}

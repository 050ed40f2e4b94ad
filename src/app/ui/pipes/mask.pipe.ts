import { inject, Injectable, Pipe, PipeTransform } from '@angular/core';
import { InputMaskService } from '@ui/input/input-mask.service';

@Injectable({ providedIn: 'root' })
@Pipe({ name: 'mask' })
export class MaskPipe implements PipeTransform {
  private readonly inputMask = inject(InputMaskService);

  transform(value: string | number | null | undefined, mask: string): string {
    return this.inputMask.applyMask(value, mask);
  }
}

import type { FormControl } from '@angular/forms';

/**
 * Empties a field that no longer fits another choice, such as the city of an earlier country. The field shows no error,
 * but the form is not valid until the user types into it again.
 */
export function clearPending(control: FormControl<string>): void {
  control.reset('');
  control.markAsPending({ onlySelf: true });
}

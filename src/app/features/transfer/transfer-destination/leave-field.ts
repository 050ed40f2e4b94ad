/**
 * Takes the focus away from the first field of a form, unless the user is somewhere else by now: a field tells its error
 * only then, and without it nothing says why the user can't go on.
 */
export function leaveFirstField(form: HTMLElement): void {
  const focused = document.activeElement as HTMLElement | null;
  if (form.querySelector('qno-input')?.contains(focused)) focused?.blur();
}

/**
 * Removes the focus from the first field of a form, because a field shows its error only without the focus. Does
 * nothing if the user is already in another field. When the loading overlay closes, the focus first returns to the
 * field.
 */
export function leaveFirstField(form: HTMLElement): void {
  setTimeout(() => {
    const focused = document.activeElement as HTMLElement | null;
    if (form.querySelector('qno-input')?.contains(focused)) focused?.blur();
  });
}

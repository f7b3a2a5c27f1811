/**
 * Takes the pilot to the first field of a form that can't be read, if there is one. Such a form is not to
 * be saved: something else would be stored than what was typed.
 */
export function focusUnreadable(form: HTMLFormElement): boolean {
  const field = form.querySelector<HTMLInputElement>('input:is(:invalid, [aria-invalid="true"])');
  field?.focus();
  field?.select();
  return field !== null;
}

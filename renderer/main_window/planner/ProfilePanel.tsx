/** The vertical profile of the plan. */
export function ProfilePanel() {
  return null;
}

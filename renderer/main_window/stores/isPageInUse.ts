/** Whether somebody has just touched this page. Older browsers don't tell. */
export const isPageInUse = (): boolean => navigator.userActivation?.isActive ?? true;

/**
 * Russian donation prompt, with separate answers for later and for never again.
 */
export const supportPrompt = {
  title: 'Нравится Corvane?',
  description: 'Пожертвования помогают развивать программу и добавлять новое.',
  donate: 'Поддержать проект',
  notNow: 'Не сейчас',
  dontShowAgain: 'Больше не показывать',
};

import { type ComponentProps, useState } from 'react';

/**
 * Pinyin, Kana and accents are composed of several keys, and only their writer's system knows what those
 * mean: the Enter that ends a composition opens, chooses and closes nothing.
 */
export function keepComposingKeys(): void {
  const keep = (event: KeyboardEvent) => {
    // Nothing else tells these keys: tablets have every word composed, and mean their Enter.
    if (event.keyCode === 229) event.stopImmediatePropagation();
  };
  window.addEventListener('keydown', keep, { capture: true });
}

type FieldText = Pick<ComponentProps<'input'>, 'value' | 'onChange' | 'onCompositionEnd'>;

/** What is being composed stands in the field as it is, whatever the field makes of it in the end. */
export function useComposedText({ value, onChange, onCompositionEnd }: FieldText): FieldText {
  const [composed, setComposed] = useState<string | null>(null);
  return {
    value: value && (composed ?? value),
    onChange: (event) => {
      const { nativeEvent, target } = event;
      const isComposing = 'isComposing' in nativeEvent && nativeEvent.isComposing === true;
      setComposed(isComposing ? target.value : null);
      onChange?.(event);
    },
    onCompositionEnd: (event) => {
      setComposed(null);
      onCompositionEnd?.(event);
    },
  };
}

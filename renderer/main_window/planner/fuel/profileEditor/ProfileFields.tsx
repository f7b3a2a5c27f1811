/*
 * Provides the labelled controls from which the profile form is built. They keep no values: text
 * comes in from the form, and each keystroke goes back up as text, so a half-typed or unreadable
 * figure survives until the pilot corrects it. A stage row puts its number fields together and
 * reports only the figure that changed.
 */
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { isUnreadable } from '@app/units/amounts';
import type { ComponentProps, ReactNode } from 'react';
import { useId } from 'react';
import { useTranslation } from 'react-i18next';
import type { ProfileStage, StageForm } from './profileForm';

/** A control of the form below its name. */
export function ProfileField({
  label,
  children,
}: {
  label: string;
  /**
   * A function rather than plain children, because the id is made here and has to reach the
   * control for the label to point at it.
   */
  children: (id: string) => ReactNode;
}) {
  const id = useId();
  return (
    <div className="flex min-w-0 flex-col gap-1">
      <Label htmlFor={id} className="text-xs text-muted-foreground">
        {label}
      </Label>
      {children(id)}
    </div>
  );
}

interface ProfileNumberFieldProps
  extends Pick<ComponentProps<typeof Input>, 'id' | 'aria-label' | 'endIcon'> {
  value: string;
  onChange: (text: string) => void;
}

/**
 * Marks text that cannot be read as invalid but passes it on unchanged. The remaining props are
 * spread last, so what the caller gives wins over the defaults.
 */
export function ProfileNumberField({ onChange, ...props }: ProfileNumberFieldProps) {
  return (
    <Input
      size="sm"
      inputMode="decimal"
      autoComplete="off"
      aria-invalid={isUnreadable(props.value)}
      className="text-right [&_input]:text-right"
      onChange={({ target }) => onChange(target.value)}
      {...props}
    />
  );
}

interface ProfileStageRowProps {
  stage: ProfileStage;
  texts: StageForm;
  headings: Record<keyof StageForm, string>;
  /**
   * Gets the changed figure alone; the caller has to merge it with the other texts of the stage.
   */
  onChange: (changes: Partial<StageForm>) => void;
}

/** The three figures of one stage of flight, as cells of the form's grid. */
export function ProfileStageRow({ stage, texts, headings, onChange }: ProfileStageRowProps) {
  const { t } = useTranslation();
  const label = t(`planBuilder.fuelPlan.${stage}`);
  const field = (figure: keyof StageForm) => (
    <ProfileNumberField
      aria-label={t('common.labelled', { label, value: headings[figure] })}
      value={texts[figure]}
      onChange={(text) => onChange({ [figure]: text })}
    />
  );
  // A fragment, so that the four cells are direct children of the grid. The cruise has a dash in
  // place of a vertical speed, since a missing cell would move its fuel flow one column to the
  // left.
  return (
    <>
      <span className="text-sm font-medium">{label}</span>
      {field('speed')}
      {stage === 'cruise' ? (
        <span className="text-center text-muted-foreground">—</span>
      ) : (
        field('verticalSpeed')
      )}
      {field('fuelFlow')}
    </>
  );
}

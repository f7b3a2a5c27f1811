/*
 * Lets the pilot pick a variant of a pack, or the pack as it comes. The select works with strings,
 * so null becomes AS_SHIPPED on the way in and null again on the way out. The parent owns the
 * choice and hands it back through the task: picking a root "HD/" calls onChange with "HD/",
 * picking the first entry calls it with null.
 */
import { Label } from '@app/ui/Label';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import type { InstallTask } from '@common/addons/installTask';
import { useId } from 'react';
import { useTranslation } from 'react-i18next';

/** No variant's folder is called so: theirs end in a slash. */
const AS_SHIPPED = 'as shipped';

interface VariantChoiceProps {
  task: InstallTask;
  /** The variant's root; null for the pack as it comes. */
  onChange: (variant: string | null) => void;
}

export function VariantChoice({ task: { variants, variant }, onChange }: VariantChoiceProps) {
  const { t } = useTranslation();
  // Ties the label to its trigger, and differs per instance, so several choices can be on screen
  // together.
  const id = useId();
  return (
    <div className="flex items-center gap-3">
      <Label htmlFor={id} className="text-xs text-muted-foreground">
        {t('addonManager.installer.variant.label')}
      </Label>
      <Select
        value={variant ?? AS_SHIPPED}
        onValueChange={(root) => onChange(root === AS_SHIPPED ? null : root)}
      >
        <SelectTrigger id={id} size="xs" className="w-60">
          <SelectValue />
        </SelectTrigger>
        <SelectContent>
          <SelectItem value={AS_SHIPPED}>
            {t('addonManager.installer.variant.asShipped')}
          </SelectItem>
          {variants.map(({ root, name }) => (
            <SelectItem key={root} value={root}>
              {name}
            </SelectItem>
          ))}
        </SelectContent>
      </Select>
    </div>
  );
}

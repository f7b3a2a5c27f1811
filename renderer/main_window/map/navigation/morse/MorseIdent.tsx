/*
 * Draws an ident as groups of dots and dashes beside a button that plays it, and lights the symbol
 * that is sounding. The player hook supplies both the characters and the active tone, whose two
 * indexes count through those same characters, so picture and sound stay in step.
 */
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Play, Square } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { morseDotsDashes } from './morseCode';
import { useMorsePlayer } from './useMorsePlayer';

interface MorseIdentProps {
  ident: string;
  /** The navaid's type, which decides the pitch. */
  kind: string;
}

/** An ident in Morse code, to see and to hear. */
export function MorseIdent({ ident, kind }: MorseIdentProps) {
  const { t } = useTranslation();
  const { chars, playing, active, canPlay, toggle } = useMorsePlayer(ident, kind);
  // An ident without a letter or digit, such as "--", has no characters and shows neither button
  // nor pattern. The hook is called above this return because React needs the same hooks on each
  // render.
  if (chars.length === 0) return null;
  const pattern = morseDotsDashes(chars);
  return (
    <span className="inline-flex items-center gap-1">
      {canPlay && (
        <IconButton
          size="icon-xs"
          label={playing ? t('morse.stop') : t('morse.play')}
          aria-pressed={playing}
          className={cn(playing && 'text-primary')}
          onClick={toggle}
        >
          {playing ? <Square className="fill-current" /> : <Play />}
        </IconButton>
      )}
      <span
        role="img"
        aria-label={t('morse.pattern', { ident, pattern })}
        title={pattern}
        className="inline-flex items-center gap-1.5"
      >
        {chars.map(({ symbols }, charIndex) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an ident may have a letter twice
          <span key={charIndex} className="inline-flex gap-0.5">
            {symbols.map((symbol, symbolIndex) => {
              // Both indexes must match, or the same position in each letter would light at once.
              // Between tones active is null and no symbol is lit.
              const sounds = active?.charIndex === charIndex && active.symbolIndex === symbolIndex;
              return (
                <span
                  // biome-ignore lint/suspicious/noArrayIndexKey: symbols never move
                  key={symbolIndex}
                  className={cn(
                    'h-1 rounded-full',
                    symbol === '.' ? 'w-1' : 'w-[11px]',
                    sounds ? 'bg-primary' : 'bg-muted-foreground',
                  )}
                />
              );
            })}
          </span>
        ))}
      </span>
    </span>
  );
}

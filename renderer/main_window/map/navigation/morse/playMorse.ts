import type { MorseSchedule, MorseTone } from './morseSchedule';

const GAIN = 0.25;
/** A tone that starts or ends at once clicks. */
const RAMP_S = 0.005;
/** The sound runs on for a moment, so that the last tone fades whole. */
const TAIL_MS = 50;

interface MorseListener {
  /** The tone that begins to sound; null as it ends. */
  onTone?: (tone: MorseTone | null) => void;
  /** The whole ident was sent. Not called when it was stopped. */
  onEnd?: () => void;
}

export interface MorsePlayback {
  stop: () => void;
}

export function playMorse(
  context: AudioContext,
  { tones, totalMs }: MorseSchedule,
  toneHz: number,
  { onTone, onEnd }: MorseListener = {},
): MorsePlayback {
  const oscillator = context.createOscillator();
  const gain = context.createGain();
  oscillator.type = 'sine';
  oscillator.frequency.value = toneHz;
  gain.gain.value = 0;
  oscillator.connect(gain).connect(context.destination);

  const now = context.currentTime;
  for (const { startMs, durationMs } of tones) {
    const start = now + startMs / 1000;
    const end = start + durationMs / 1000;
    gain.gain.setValueAtTime(0, start);
    gain.gain.linearRampToValueAtTime(GAIN, start + RAMP_S);
    gain.gain.setValueAtTime(GAIN, end - RAMP_S);
    gain.gain.linearRampToValueAtTime(0, end);
  }
  oscillator.start(now);
  oscillator.stop(now + (totalMs + TAIL_MS) / 1000);

  let isOver = false;
  function finish(): void {
    isOver = true;
    for (const timer of timers) clearTimeout(timer);
    oscillator.disconnect();
    gain.disconnect();
  }
  const marks = onTone
    ? tones.flatMap((tone) => [
        setTimeout(onTone, tone.startMs, tone),
        setTimeout(onTone, tone.startMs + tone.durationMs, null),
      ])
    : [];
  const end = setTimeout(() => {
    finish();
    onEnd?.();
  }, totalMs + TAIL_MS);
  const timers = [...marks, end];

  return {
    stop() {
      if (isOver) return;
      finish();
      oscillator.stop();
      onTone?.(null);
    },
  };
}

let pageContext: AudioContext | undefined;

export const hasAudio = (): boolean => 'AudioContext' in globalThis;

/** The page's one way to make sounds; null where it has none. */
export function sharedAudioContext(): AudioContext | null {
  if (!hasAudio()) return null;
  pageContext ??= new AudioContext();
  if (pageContext.state === 'suspended') void pageContext.resume();
  return pageContext;
}

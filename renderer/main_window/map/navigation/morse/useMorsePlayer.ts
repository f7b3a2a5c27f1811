/*
 * Turns an ident into characters, plays them through the page's shared audio context, and keeps in
 * state whether it plays and which tone sounds. The playback reports each tone back; its end, a
 * click while it plays and a change of ident all lead to the same stop.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { morseSymbols } from './morseCode';
import { type MorseTone, morseSchedule, morseToneHz } from './morseSchedule';
import { hasAudio, type MorsePlayback, playMorse, sharedAudioContext } from './playMorse';

/** Lets an ident be heard as its station sends it. */
export function useMorsePlayer(ident: string, navaidKind: string) {
  const chars = useMemo(() => morseSymbols(ident), [ident]);
  const [playing, setPlaying] = useState(false);
  const [active, setActive] = useState<MorseTone | null>(null);
  const playback = useRef<MorsePlayback | null>(null);

  // Also runs when the ident has ended by itself: the playback then ignores the call, and just the
  // state is reset.
  const stop = useCallback(() => {
    playback.current?.stop();
    playback.current = null;
    setPlaying(false);
    setActive(null);
  }, []);
  const play = useCallback(() => {
    stop();
    const context = sharedAudioContext();
    if (!context || chars.length === 0) return;
    playback.current = playMorse(context, morseSchedule(chars), morseToneHz(navaidKind), {
      onTone: setActive,
      onEnd: stop,
    });
    setPlaying(true);
  }, [chars, navaidKind, stop]);

  // Another ident begins in silence.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the characters are what it stops for
  useEffect(() => stop, [chars, stop]);

  return {
    chars,
    playing,
    active,
    canPlay: hasAudio(),
    play,
    stop,
    toggle: playing ? stop : play,
  };
}

/**
 * Holds the launch arguments that can be offered, grouped under headings, and the rules for adding
 * them to a saved list. The last character of an argument decides how it is treated: one that ends
 * in "=" or ":" is a stem to be completed with a value, and is looked up by its beginning, while
 * others must match whole. Text from the pilot is split into single arguments before it joins the
 * saved ones. The functions leave the list they are given unchanged.
 */
interface LaunchArgumentSpec {
  /** As X-Plane takes it; after "=" or ":" it wants a value. */
  arg: string;
  /**
   * Plain English that is not looked up as a translation key here.
   */
  description: string;
}

/** What X-Plane understands on its command line, in its own words. */
export const XPLANE_LAUNCH_ARGUMENTS: Record<string, readonly LaunchArgumentSpec[]> = {
  General: [
    { arg: '--no_sound', description: 'Run without sound' },
    { arg: '--no_joysticks', description: 'Run without USB input devices' },
    { arg: '--disable_networking', description: 'Disable all network traffic' },
    { arg: '--missing_strings', description: 'Log missing localization strings' },
    { arg: '--lang=', description: 'Force a specific language' },
    { arg: '--fake_vr', description: 'VR preview without a headset' },
  ],
  Windowing: [
    { arg: '--full=', description: 'Fullscreen at a specific resolution (WxH)' },
    { arg: '--window=', description: 'Windowed at a specific resolution (WxH)' },
  ],
  Reproducibility: [
    { arg: '--weather_seed=', description: 'Reproducible weather across runs' },
    { arg: '--time_seed=', description: 'Reproducible non-weather randomness' },
  ],
  'Safe mode': [{ arg: '--safe_mode=', description: 'Disable subsystems (GFX,PLG,SCN,ART,UI)' }],
  Overrides: [
    { arg: '--pref:', description: 'Override a preference (key=value)' },
    { arg: '--dref:', description: 'Set a dataref at startup (ref=value)' },
  ],
  Hardware: [
    { arg: '--no_vbos', description: 'Disable vertex buffer objects' },
    { arg: '--no_fbos', description: 'Disable framebuffer objects' },
    { arg: '--no_pbos', description: 'Disable pixel buffer objects' },
    { arg: '--no_sprites', description: 'Disable point sprites' },
    { arg: '--no_pixel_counters', description: 'Disable occlusion queries' },
    { arg: '--no_aniso_filtering', description: 'Disable anisotropic filtering' },
    { arg: '--no_hw_mipmap', description: 'Disable hardware mipmap generation' },
    { arg: '--no_fshaders', description: 'Disable fragment shaders' },
    { arg: '--no_vshaders', description: 'Disable vertex shaders' },
    { arg: '--no_glsl', description: 'Disable GLSL' },
    { arg: '--limited_glsl', description: 'Force limited GLSL mode' },
    { arg: '--unlimited_glsl', description: 'Force advanced shaders on old hardware' },
    { arg: '--no_threaded_ogl', description: 'Disable multi-threaded OpenGL' },
  ],
  'Force hardware': [
    { arg: '--use_vbos', description: 'Force VBOs on incompatible drivers' },
    { arg: '--use_sprites', description: 'Force point sprites on buggy drivers' },
    { arg: '--use_fshaders', description: 'Force fragment shaders' },
    { arg: '--use_vshaders', description: 'Force vertex shaders' },
    { arg: '--use_glsl', description: 'Force GLSL on incompatible cards' },
    { arg: '--use_fbos', description: 'Force FBOs on incompatible hardware' },
    { arg: '--force_run', description: 'Run on hardware below minimum requirements' },
  ],
  'FPS test': [
    { arg: '--fps_test=', description: 'Run framerate test and quit' },
    { arg: '--verbose', description: 'Detailed per-frame timing in FPS test' },
    { arg: '--require_fps=', description: 'Pass/fail FPS threshold' },
    { arg: '--qa_script=', description: 'Run a QA script for performance monitoring' },
  ],
};

/**
 * True for "--lang=" and "--pref:", but false for "--no_sound" and also for "--lang=en", which has
 * its value already. An entry in the table above must therefore keep its closing sign, or it would
 * count as complete without a value.
 */
export const wantsValue = (arg: string): boolean => /[=:]$/.test(arg);

/** Whether the pilot has an argument already, with whatever value. */
export const hasArgument = (saved: readonly string[], arg: string): boolean =>
  wantsValue(arg) ? saved.some((one) => one.startsWith(arg)) : saved.includes(arg);

/** The saved arguments with those in the text: X-Plane ignores several that come as one. */
export function withArguments(saved: readonly string[], text: string): string[] {
  // Splits only at blanks with "--" behind them, so a value may contain blanks: "--pref:a=b c
  // --fake_vr" gives "--pref:a=b c" and "--fake_vr". Text without "--" stays in one piece, and is
  // not checked against the table.
  const added = text.trim().split(/\s+(?=--)/);
  // The set keeps the first of equal arguments in its place, so saved ones stay in order and new
  // ones follow. Equal means the whole text: "--window=800x600" and "--window=1024x768" both stay.
  // The filter drops the empty string that blank text leaves.
  return [...new Set([...saved, ...added])].filter(Boolean);
}

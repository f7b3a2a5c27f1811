import type { LandingReport } from '@common/sim/landing';
import { unitConstants } from '@common/units/unitConstants';
import { flareQuality, type HeightSample, landingRating, verticalRateFpm } from './rateLanding';
import type { RecorderFrame } from './recorderFrame';

/** Only who has been higher than this can land. The same height begins the float. */
const ARMING_HEIGHT_M = 15;
/** How much of the descent the touchdown rate is taken from. */
const FIT_S = 0.5;
const PEAK_G_S = 1;
/** Longer hops are a new flight, not a bounce. */
const LONGEST_BOUNCE_S = 2;
const SETTLED_S = 3;

/**
 * Watches for landings. One gives one report, which comes once it is over: when the aircraft has
 * settled on the ground or left it again.
 */
export function createLandingDetector() {
  let isArmed = false;
  let window: HeightSample[] = [];
  let previous: RecorderFrame | null = null;
  let lastFlownS = Number.NEGATIVE_INFINITY;
  let floatSinceS: number | null = null;
  /** Of the landing that goes on. */
  let report: LandingReport | null = null;
  let lastContactS = 0;
  let airborneSinceS: number | null = null;

  function startOver(arms: boolean): void {
    isArmed = arms;
    window = [];
    floatSinceS = null;
    report = null;
    airborneSinceS = null;
  }

  /** Ends the landing that goes on, if there is one. */
  function finish(): LandingReport | null {
    const finished = report;
    startOver(false);
    return finished;
  }

  function contactRateFpm(before: RecorderFrame | null): number {
    const rate = verticalRateFpm(window) ?? before?.verticalSpeedFpm ?? 0;
    // Adding 0 turns −0 into 0.
    return Math.min(0, Math.round(rate)) + 0;
  }

  function describeTouchdown(frame: RecorderFrame, before: RecorderFrame): LandingReport {
    const touchdownRateFpm = contactRateFpm(before);
    return {
      at: frame.at,
      lat: frame.position.latitude,
      lon: frame.position.longitude,
      headingDeg: frame.headingDeg,
      groundspeedKt: frame.speedMs * unitConstants.knotsPerMetrePerSecond,
      touchdownRateFpm,
      indicatedRateFpm: Math.round(before.verticalSpeedFpm) + 0,
      peakG: frame.gNormal,
      pitchDeg: frame.pitchDeg,
      rollDeg: frame.rollDeg,
      pitchRateDegSec: frame.pitchRateDegSec,
      flare: flareQuality(frame.pitchRateDegSec),
      noseRateDegSec: frame.isAllOnGround ? frame.pitchRateDegSec : null,
      floatSec: floatSinceS === null ? 0 : frame.simTimeS - floatSinceS,
      bounces: 0,
      bounceRatesFpm: [],
      rating: landingRating(touchdownRateFpm),
      runway: null,
    };
  }

  /** Goes on with the landing, and answers whether it is over. */
  function follow(landing: LandingReport, frame: RecorderFrame, before: RecorderFrame): boolean {
    const { simTimeS, isOnGround } = frame;
    if (before.isOnGround && !isOnGround) airborneSinceS = simTimeS;
    if (!before.isOnGround && isOnGround && airborneSinceS !== null) {
      landing.bounces++;
      landing.bounceRatesFpm.push(contactRateFpm(before));
      lastContactS = simTimeS;
      airborneSinceS = null;
    }
    // After the bounces: the second contact can be the harder one.
    if (simTimeS - lastContactS <= PEAK_G_S) {
      landing.peakG = Math.max(landing.peakG, frame.gNormal);
    }
    if (!before.isAllOnGround && frame.isAllOnGround) {
      landing.noseRateDegSec ??= frame.pitchRateDegSec;
    }
    return isOnGround
      ? simTimeS - lastContactS >= SETTLED_S
      : airborneSinceS !== null && simTimeS - airborneSinceS > LONGEST_BOUNCE_S;
  }

  return {
    /** Takes every frame in turn, and answers the report of the landing that ended with this one. */
    push(frame: RecorderFrame): LandingReport | null {
      // The clock goes back when another flight is loaded.
      const isOtherFlight = !frame.isPaused && frame.simTimeS < lastFlownS;
      if (frame.isReplay || isOtherFlight) {
        const finished = finish();
        previous = frame;
        if (frame.isReplay) return null;
        lastFlownS = frame.simTimeS;
        return finished;
      }
      if (frame.isPaused) return null;

      const before = previous;
      previous = frame;
      lastFlownS = frame.simTimeS;
      let finished: LandingReport | null = null;
      if (frame.heightM > ARMING_HEIGHT_M && !isArmed) {
        finished = report;
        startOver(true);
      }

      const { simTimeS, heightM } = frame;
      window.push({ simTimeS, heightM });
      window = window.filter((sample) => simTimeS - sample.simTimeS <= FIT_S);
      if (isArmed && heightM <= ARMING_HEIGHT_M) floatSinceS ??= simTimeS;

      if (!before) return finished;
      if (isArmed && !before.isOnGround && frame.isOnGround) {
        report = describeTouchdown(frame, before);
        isArmed = false;
        lastContactS = simTimeS;
        airborneSinceS = null;
      } else if (report && follow(report, frame, before)) {
        finished = finish();
      }
      return finished;
    },
    finish,
  };
}

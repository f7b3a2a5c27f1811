import type { LandingReport } from '@common/sim/landing';
import { unitConstants } from '@common/units/unitConstants';
import { flareQuality, landingRating } from './rateLanding';
import type { RecorderFrame } from './recorderFrame';
import { HEIGHTS_FOR_CURVE, type HeightSample, touchdownRateFpm } from './touchdownRate';

/** Only who has been higher than this can land. The same height begins the float. */
const ARMING_HEIGHT_M = 15;
/** How much of the descent the touchdown rate is taken from. */
const FIT_S = 0.5;
/** What happens in so long a time between two frames, nobody sees. A shorter hop is no bounce. */
const UNSEEN_MS = 300;
const PEAK_G_S = 1;
const SETTLED_S = 3;

/** While the simulator's time runs faster, more of it lies between two frames that come in time. */
const unseenMs = (before: RecorderFrame, { simTimeS, at }: RecorderFrame) =>
  Math.min(Math.round(1000 * (simTimeS - before.simTimeS)), at - before.at);

/**
 * Watches for landings. One gives one report, which comes once it is over: when the aircraft has
 * settled on the ground or left it again.
 */
export function createLandingDetector() {
  let isArmed = false;
  /** The latest in the air, without a gap. */
  let heights: HeightSample[] = [];
  let previous: RecorderFrame | null = null;
  let lastFlownS = Number.NEGATIVE_INFINITY;
  /** The height that the aircraft had on the ground: much on a ship or a roof. */
  let standsAtM = 0;
  let floatSinceS: number | null = null;
  /** Of the landing that goes on. */
  let report: LandingReport | null = null;
  let lastContactS = 0;
  /** When it last left the ground. */
  let liftedS = 0;

  function startOver(arms: boolean): void {
    isArmed = arms;
    heights = [];
    floatSinceS = null;
    report = null;
  }

  /** Ends the landing that goes on, if there is one. */
  function finish(): LandingReport | null {
    const finished = report;
    startOver(false);
    return finished;
  }

  /** As many as tell of the descent at that moment. */
  const heightsUntil = (untilS: number) =>
    heights.filter(
      ({ simTimeS }, index) =>
        untilS - simTimeS <= FIT_S || index >= heights.length - HEIGHTS_FOR_CURVE,
    );

  function noteHeight({ simTimeS, heightM, isOnGround }: RecorderFrame): void {
    heights = isOnGround ? [] : [...heightsUntil(simTimeS), { simTimeS, heightM }];
  }

  /** The wheels touched somewhere between the two frames. */
  const contactRateFpm = ({ simTimeS }: RecorderFrame, before: RecorderFrame) =>
    touchdownRateFpm(heightsUntil(simTimeS), (simTimeS + before.simTimeS) / 2);

  function describeTouchdown(frame: RecorderFrame, before: RecorderFrame): LandingReport {
    const rateFpm = contactRateFpm(frame, before);
    return {
      at: frame.at,
      lat: frame.position.latitude,
      lon: frame.position.longitude,
      headingDeg: frame.headingDeg,
      groundspeedKt: frame.speedMs * unitConstants.knotsPerMetrePerSecond,
      touchdownRateFpm: rateFpm,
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
      rating: rateFpm === null ? null : landingRating(rateFpm),
      runway: null,
    };
  }

  /** Goes on with the landing, and answers whether it is over. */
  function follow(landing: LandingReport, frame: RecorderFrame, before: RecorderFrame): boolean {
    const { simTimeS, isOnGround } = frame;
    if (before.isOnGround && !isOnGround) liftedS = simTimeS;
    const isTouching = !before.isOnGround && isOnGround;
    if (isTouching && Math.round(1000 * (simTimeS - liftedS)) >= UNSEEN_MS) {
      landing.bounces++;
      landing.bounceRatesFpm.push(contactRateFpm(frame, before));
      lastContactS = simTimeS;
    }
    // After the bounces: the second contact can be the harder one.
    if (simTimeS - lastContactS <= PEAK_G_S) {
      landing.peakG = Math.max(landing.peakG, frame.gNormal);
    }
    if (!before.isAllOnGround && frame.isAllOnGround) {
      landing.noseRateDegSec ??= frame.pitchRateDegSec;
    }
    return isOnGround && simTimeS - lastContactS >= SETTLED_S;
  }

  return {
    /** Takes every frame in turn, and answers the report of the landing that ended with this one. */
    push(frame: RecorderFrame): LandingReport | null {
      if (frame.isReplay) {
        const finished = report;
        // Flying goes on after it as before.
        startOver(isArmed);
        previous = null;
        return finished;
      }
      if (frame.isPaused) return null;

      const before = previous;
      previous = frame;
      // The clock goes back when another flight is loaded.
      const isOtherFlight = frame.simTimeS < lastFlownS;
      lastFlownS = frame.simTimeS;
      if (isOtherFlight) return finish();

      let finished: LandingReport | null = null;
      if (frame.isOnGround) standsAtM = frame.heightM;
      // Who leaves a roof can come down beside it.
      if (Math.abs(frame.heightM - standsAtM) > ARMING_HEIGHT_M) {
        if (!isArmed) {
          finished = report;
          startOver(true);
          standsAtM = 0;
        }
        floatSinceS = null;
      } else if (isArmed) floatSinceS ??= frame.simTimeS;
      if (before && unseenMs(before, frame) >= UNSEEN_MS) heights = [];

      if (before && isArmed && !before.isOnGround && frame.isOnGround) {
        report = describeTouchdown(frame, before);
        isArmed = false;
        lastContactS = frame.simTimeS;
      } else if (before && report && follow(report, frame, before)) {
        finished = finish();
      }
      noteHeight(frame);
      return finished;
    },
    /** The landing that goes on, as far as it is known by now. */
    begun: () => report,
    finish,
  };
}

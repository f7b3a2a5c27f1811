import type { AnalyticsEventProperties } from '@common/analytics/events';

type LaunchEvent = AnalyticsEventProperties<'flight_launched'>;

/** Why a launch failed, as it is reported. */
type FailureFacts = Pick<
  LaunchEvent,
  'failure_reason' | 'xplane_error_code' | 'http_status' | 'port_holder'
> & { error_code: NonNullable<LaunchEvent['error_code']> };

/** How a launch ended. */
export type LaunchOutcome = Pick<LaunchEvent, 'mode' | 'airport_source'> &
  (
    | {
        success: true;
        /** Of a cold start. */
        launch_method?: LaunchEvent['launch_method'];
        /** The connection was gone for a while. */
        connection_recovered?: boolean;
      }
    | {
        success: false;
        /** In words for the pilot. */
        message: string;
        failure: FailureFacts;
        /** X-Plane had ended before it could be asked. */
        isGone?: boolean;
      }
  );

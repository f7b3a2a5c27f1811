/** SimBrief sends nearly everything as text, and leaves out what it has no value for. */
type Texts<Field extends string> = { [Name in Field]?: string };

/**
 * `icao_code` is there even if SimBrief sent none, as an empty text. `notam` has to be a list,
 * which may be empty.
 */
export type SimbriefAirport = Texts<
  | 'name'
  | 'plan_rwy'
  | 'elevation'
  | 'pos_lat'
  | 'pos_long'
  | 'trans_alt'
  | 'trans_level'
  | 'metar'
  | 'taf'
> & { icao_code: string; notam: SimbriefNotam[] };

/**
 * An empty record sent for one of these reads as undefined, not as an object.
 */
export type SimbriefNotam = Texts<
  'notam_id' | 'notam_text' | 'notam_qcode_subject' | 'date_effective' | 'date_expire'
>;

/**
 * Numbers stay texts, so that an altitude sent as 35000 arrives as '35000': a reader has to
 * convert it and to allow for its absence. Only `ident` is certain, and it can be empty.
 */
export type SimbriefFix = Texts<
  | 'type'
  | 'via_airway'
  | 'is_sid_star'
  | 'stage'
  | 'altitude_feet'
  | 'pos_lat'
  | 'pos_long'
  | 'frequency'
  | 'distance'
  | 'wind_dir'
  | 'wind_spd'
  | 'wind_component'
  | 'groundspeed'
  | 'mach_thousandths'
  | 'mach'
  | 'time_total'
  | 'fuel_plan_onboard'
  | 'fuel_totalused'
  | 'oat'
  | 'oat_isa_dev'
  | 'tropopause_feet'
  | 'fir'
  | 'ground_height'
  | 'mora'
> & { ident: string };

export type SimbriefSigmet = Texts<'id' | 'fir' | 'fir_name' | 'text' | 'start' | 'end'> & {
  qualifier: string;
  hazard: string;
};

/**
 * `runway` is a list in spite of its name, and nothing keeps it from being empty.
 */
export interface SimbriefTakeoffReport {
  conditions?: Texts<'planned_runway' | 'wind_direction' | 'wind_speed'>;
  runway: Texts<
    | 'identifier'
    | 'speeds_v1'
    | 'speeds_vr'
    | 'speeds_v2'
    | 'flex_temperature'
    | 'flap_setting'
    | 'thrust_setting'
    | 'length'
  >[];
}

/**
 * The two distances are optional each on its own, so a report can hold one without the other.
 */
export interface SimbriefLandingReport {
  conditions?: Texts<'planned_runway' | 'wind_direction' | 'wind_speed' | 'flap_setting'>;
  runway: Texts<'identifier' | 'length'>[];
  distance_dry?: Texts<'speeds_vref' | 'flap_setting' | 'factored_distance'>;
  distance_wet?: Texts<'factored_distance'>;
}

/** SimBrief's latest briefing, as far as the program reads it. Weights are in the unit of `params`. */
export interface SimbriefOfp {
  params: Texts<'request_id' | 'time_generated' | 'units' | 'airac'>;
  general: Texts<
    | 'icao_airline'
    | 'flight_number'
    | 'initial_altitude'
    | 'route'
    | 'route_distance'
    | 'avg_wind_dir'
    | 'avg_wind_spd'
    | 'avg_wind_comp'
    | 'sid_ident'
    | 'sid_trans'
    | 'star_ident'
    | 'star_trans'
    | 'stepclimb_string'
    | 'costindex'
    | 'cruise_mach'
    | 'cruise_tas'
  >;
  times: Texts<'est_time_enroute' | 'est_off' | 'est_block'>;
  aircraft: Texts<'name' | 'reg' | 'icao_code'>;
  /**
   * An entry that is no text becomes an empty one instead of being left out, so the list keeps its
   * length.
   */
  atc: Texts<'callsign'> & { fir_enroute: string[] };
  origin: SimbriefAirport;
  destination: SimbriefAirport;
  /**
   * Can be empty, so the first alternate may not exist.
   */
  alternate: SimbriefAirport[];
  navlog: SimbriefFix[];
  weights: Texts<
    | 'est_zfw'
    | 'max_zfw'
    | 'est_tow'
    | 'max_tow'
    | 'est_ldw'
    | 'max_ldw'
    | 'oew'
    | 'payload'
    | 'cargo'
    | 'pax_count'
  >;
  fuel: Texts<
    | 'plan_ramp'
    | 'plan_takeoff'
    | 'plan_landing'
    | 'taxi'
    | 'enroute_burn'
    | 'contingency'
    | 'alternate_burn'
    | 'reserve'
    | 'extra'
  >;
  /**
   * Either report can be missing, or both. Unlike `files`, a wrong form here is not forgiven: it
   * fails the briefing.
   */
  tlr?: { takeoff?: SimbriefTakeoffReport; landing?: SimbriefLandingReport };
  sigmets: SimbriefSigmet[];
  files?: { directory?: string; pdf?: { link?: string } };
  /** By the key of the file's format. */
  fms_downloads?: {
    directory?: string;
    /**
     * The signature has to cover `directory` as well, which is a plain text, so a reader must tell
     * a text from a record before taking `link`.
     */
    [formatKey: string]: string | { link?: string } | undefined;
  };
}

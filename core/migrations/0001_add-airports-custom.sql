-- The airports of Custom Scenery packs alone, with the columns of `airports`.
CREATE TABLE airports_custom (
  icao TEXT PRIMARY KEY NOT NULL,
  name TEXT NOT NULL,
  lat REAL NOT NULL,
  lon REAL NOT NULL,
  type TEXT NOT NULL,
  elevation INTEGER,
  source_file TEXT,
  city TEXT,
  country TEXT,
  iata_code TEXT,
  faa_code TEXT,
  region_code TEXT,
  state TEXT,
  transition_alt INTEGER,
  transition_level TEXT,
  tower_service_type TEXT,
  drive_on_left INTEGER,
  gui_label TEXT,
  runway_count INTEGER,
  primary_surface_type INTEGER,
  data TEXT
);
CREATE INDEX idx_airports_custom_coords ON airports_custom (lat, lon);
CREATE INDEX idx_airports_custom_country ON airports_custom (country);

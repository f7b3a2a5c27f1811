-- Queries that go through all airports are answered from an index alone: the table itself holds
-- hundreds of megabytes of airport data.
CREATE INDEX idx_airports_summary ON airports (
  icao, name, lat, lon, type, elevation, iata_code, country, runway_count, primary_surface_type,
  max_stand_code
);
CREATE INDEX idx_airports_custom_summary ON airports_custom (
  icao, name, lat, lon, type, elevation, iata_code, country, runway_count, primary_surface_type,
  max_stand_code
);

ALTER TABLE airports ADD COLUMN max_stand_code TEXT;
ALTER TABLE airports_custom ADD COLUMN max_stand_code TEXT;

import { useQuery } from '@tanstack/react-query';

/** The countries that have airports, in order. */
export const useDistinctCountries = () =>
  useQuery({
    queryKey: ['data', 'distinctCountries'],
    queryFn: () => airportAPI.getDistinctCountries(),
    staleTime: Number.POSITIVE_INFINITY,
  });

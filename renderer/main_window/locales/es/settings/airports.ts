/**
 * Spanish wording for the favourite and home airport settings, including opening the home airport
 * at startup. Favourites are added with the star in an airport's panel, and notInAirac marks one
 * absent from the current AIRAC data.
 */
export const airports = {
  description: 'Gestiona tus aeropuertos favoritos y tu base.',
  startup: 'Al arrancar',
  autoNav: {
    label: 'Abrir el aeropuerto base al arrancar',
    description: 'Abre tu aeropuerto base cuando se inicia Corvane.',
  },
  favorites: {
    title: 'Favoritos',
    description:
      'Marca la estrella de un aeropuerto en su panel para añadirlo. La base va primero.',
    empty:
      'Aún no hay aeropuertos favoritos: marca la estrella en el panel de cualquier aeropuerto para añadirlo.',
    notInAirac: 'No está en el AIRAC actual',
  },
  actions: {
    setHome: 'Marcar como aeropuerto base',
    clearHome: 'Quitar como aeropuerto base',
    remove: 'Quitar',
  },
};

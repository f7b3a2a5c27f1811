/**
 * French text for a chart laid over the map. The percent sign is in opacityValue, so it takes 60
 * and not 0.6 to read "60 %". The errors separate a failed download, a chart absent from the cycle
 * and one that cannot be positioned.
 */
export const chartOverlay = {
  title: 'Fiche sur la carte',
  heading: 'Fiche {{icao}}',
  hide: 'Retirer la fiche',
  loading: 'Chargement de la fiche',
  opacity: 'Opacité',
  opacityValue: '{{percent}} %',
  errors: {
    network: 'La fiche n’a pas pu être téléchargée depuis la FAA.',
    unavailable: 'La FAA n’a pas cette fiche pour ce cycle.',
    unplaceable: 'Cette fiche ne peut pas être placée sur la carte.',
  },
};

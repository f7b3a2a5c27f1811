export const analytics = {
  consent: {
    title: 'Aidez à améliorer Corvane',
    description:
      'Partagez des données d’utilisation anonymes pour que nous sachions quelles fonctions servent et où porter l’effort. Rien n’est partagé tant que vous ne l’activez pas, et vous pouvez changer d’avis à tout moment dans Paramètres > Assistance.',
    collectedTitle: 'Ce qui est partagé',
    collected:
      'Les fonctions, paramètres et options de vol que vous utilisez, la marche de l’app (temps de démarrage, taille de la fenêtre, erreurs), ainsi que les versions de l’app et de X\u2011Plane, le système et la région.',
    notCollectedTitle: 'Jamais partagé',
    notCollected:
      'Votre adresse IP, les chemins de fichiers, les noms des apps compagnons, votre ID SimBrief et tout ce que vous tapez.',
    privacyLink: 'Politique de confidentialité',
    accept: 'Partager les données',
    decline: 'Non merci',
  },
};

export const analytics = {
  consent: {
    title: 'Ayuda a mejorar Corvane',
    description:
      'Comparte datos de uso anónimos para que veamos qué funciones se usan y dónde centrarnos. Está desactivado mientras no lo actives, y puedes cambiarlo cuando quieras en Ajustes > Soporte.',
    collectedTitle: 'Qué se comparte',
    collected:
      'Las funciones, ajustes y opciones de vuelo que usas, cómo funciona la aplicación (tiempo de arranque, tamaño de la ventana, errores), y también la versión de la aplicación y de X\u2011Plane, el sistema operativo y la región.',
    notCollectedTitle: 'Qué no se comparte nunca',
    notCollected:
      'Tu dirección IP, las rutas de archivos, los nombres de las aplicaciones complementarias, tu ID de SimBrief ni nada de lo que escribes.',
    privacyLink: 'Política de privacidad',
    accept: 'Compartir datos de uso',
    decline: 'No, gracias',
  },
};

/**
 * Spanish wording for how X-Plane is started and reached. The port must match on both sides, so
 * webApiPortRestart gives the option for manual starts: port 8090 yields --web_server_port=8090.
 * Under the stated naming rule, MY_VAR2 is a valid variable name and 2VAR is not.
 */
export const launcher = {
  description: 'Cómo Corvane inicia X-Plane y se comunica con él.',
  connection: 'Conexión',
  webApiPort: 'Puerto de la API web de X-Plane',
  webApiPortDesc: 'Cámbialo solo si lo usa otro programa.',
  webApiPortInvalid: 'Escribe un número entre {{min}} y {{max}}.',
  webApiPortReset: 'Volver a {{port}}',
  webApiPortRestart:
    'Reinicia X-Plane después de cambiar el puerto. Si inicias X-Plane a mano, hazlo con --web_server_port={{port}}.',
  behavior: 'Al iniciar X-Plane',
  env: 'Variables de entorno',
  envDescription:
    'Se pasan a X-Plane en cada arranque desde cero, salvo a través de Steam en macOS y Linux.',
  envNamePlaceholder: 'NOMBRE',
  envValuePlaceholder: 'valor',
  envInvalidName: 'Un nombre lleva letras, cifras y guiones bajos, y no empieza por una cifra.',
};

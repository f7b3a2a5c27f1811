/**
 * German texts for how the app starts X-Plane and reaches its web API. The --web_server_port
 * option in the restart hint is a literal command-line argument and must not be translated.
 * envInvalidName spells out the naming rule: SIM_1 fits, 1SIM does not.
 */
export const launcher = {
  description: 'Wie Corvane X-Plane startet und mit ihm spricht.',
  connection: 'Verbindung',
  webApiPort: 'Port der X-Plane-Web-API',
  webApiPortDesc: 'Nur ändern, wenn ein anderes Programm ihn nutzt.',
  webApiPortInvalid: 'Gib eine Zahl von {{min}} bis {{max}} ein.',
  webApiPortReset: 'Auf {{port}} zurücksetzen',
  webApiPortRestart:
    'Starte X-Plane nach dem Ändern neu. Wenn du X-Plane selbst startest, gib --web_server_port={{port}} mit.',
  behavior: 'Beim Starten von X-Plane',
  env: 'Umgebungsvariablen',
  envDescription: 'X-Plane bekommt sie beim Starten mit, außer über Steam unter macOS und Linux.',
  envNamePlaceholder: 'NAME',
  envValuePlaceholder: 'Wert',
  envInvalidName:
    'Ein Name besteht aus Buchstaben, Ziffern und Unterstrichen und beginnt nicht mit einer Ziffer.',
};

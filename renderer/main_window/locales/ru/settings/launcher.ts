/**
 * Russian texts for the X-Plane connection port and the environment variables passed at launch.
 * The port is filled into the --web_server_port option as well, which must stay untranslated
 * because users copy it. envInvalidName states the naming rule: FOO_1 fits, 1FOO does not.
 */
export const launcher = {
  description: 'Как Corvane запускает X-Plane и общается с ним.',
  connection: 'Подключение',
  webApiPort: 'Порт web API X-Plane',
  webApiPortDesc: 'Меняйте, только если его занимает другая программа.',
  webApiPortInvalid: 'Введите число от {{min}} до {{max}}.',
  webApiPortReset: 'Вернуть {{port}}',
  webApiPortRestart:
    'После смены порта перезапустите X-Plane. Если вы запускаете X-Plane сами, добавьте --web_server_port={{port}}.',
  behavior: 'При запуске',
  env: 'Переменные среды',
  envDescription:
    'Передаются X-Plane при каждом запуске с нуля, кроме запуска через Steam в macOS и Linux.',
  envNamePlaceholder: 'ИМЯ',
  envValuePlaceholder: 'значение',
  envInvalidName: 'Имя состоит из букв, цифр и подчёркиваний и не начинается с цифры.',
};

/**
 * Settings text for how X-Plane is started and reached. The --web_server_port flag is a literal
 * argument and must not be translated; port 8090 gives --web_server_port=8090. envInvalidName
 * spells out the naming rule: MY_VAR1 passes, 1VAR does not.
 */
export const launcher = {
  description: 'Como o Corvane inicia o X-Plane e se comunica com ele.',
  connection: 'Conexão',
  webApiPort: 'Porta da API web do X-Plane',
  webApiPortDesc: 'Mude só se outro programa a usar.',
  webApiPortInvalid: 'Digite um número entre {{min}} e {{max}}.',
  webApiPortReset: 'Voltar para {{port}}',
  webApiPortRestart:
    'Reinicie o X-Plane depois de mudar a porta. Se você inicia o X-Plane à mão, use --web_server_port={{port}}.',
  behavior: 'Ao iniciar o X-Plane',
  env: 'Variáveis de ambiente',
  envDescription:
    'Passadas ao X-Plane em cada início do zero, exceto pela Steam no macOS e no Linux.',
  envNamePlaceholder: 'NOME',
  envValuePlaceholder: 'valor',
  envInvalidName: 'Um nome tem letras, dígitos e sublinhados, e não começa com dígito.',
};

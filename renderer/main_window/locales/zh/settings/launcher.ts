/**
 * Chinese texts for the launch settings. The command line option stays untranslated, since X-Plane
 * reads it literally. By envInvalidName, SIM_2 is a valid name and 2_SIM is not.
 */
export const launcher = {
  description: 'Corvane 如何启动 X-Plane 并与之通信。',
  connection: '连接',
  webApiPort: 'X-Plane Web API 端口',
  webApiPortDesc: '仅当其他程序占用该端口时才需要更改。',
  webApiPortInvalid: '请输入 {{min}} 到 {{max}} 之间的数字。',
  webApiPortReset: '恢复为 {{port}}',
  webApiPortRestart:
    '更改端口后请重新启动 X-Plane。手动启动 X-Plane 时，必须加上 --web_server_port={{port}}。',
  behavior: '启动行为',
  env: '环境变量',
  envDescription: '每次全新启动 X-Plane 时传入；在 macOS 和 Linux 上通过 Steam 启动时除外。',
  envNamePlaceholder: '名称',
  envValuePlaceholder: '值',
  envInvalidName: '名称只能包含字母、数字和下划线，且不能以数字开头。',
};

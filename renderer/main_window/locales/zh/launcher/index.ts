/*
 * Gathers the Chinese texts for setting up a flight: starting X-Plane, changing the flight of one
 * that already runs, the reasons why either failed, and loading, time and weather. Four groups
 * come from sibling modules and are hung in by shorthand properties, so the export name of such a
 * module is also the key under which its texts are found. Everything is constant data; values in
 * double braces are filled in by whoever shows the text.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * Names in double braces have to stay as the callers know them, so they are not translated. The
 * three port texts go from an unknown holder through a named one to another X-Plane process, and
 * each ends in restarting X-Plane. spawnErrorMaybeLoading ends in a colon because it leads into a
 * further text. The sun texts take hours and minutes apart: 95 minutes before sunset are h 1 and m
 * 35.
 */
export const launcher = {
  title: '飞行设置',
  launch: '启动 X-Plane',
  launching: '正在启动…',
  changeFlight: '更改飞行',
  changingFlight: '正在更改…',
  waiting: {
    companion: '正在启动 {{name}}',
    delay: '先让 {{names}} 运行 {{seconds}} 秒，再启动 X-Plane',
    start: '正在等待 X-Plane 启动',
    flight: '正在等待 X-Plane 加载飞行，可能需要几分钟。',
  },
  givenUp: '启动已取消',
  givenUpLate: 'Corvane 不再等待 X-Plane。飞行仍有可能开始。',
  xplaneRunning: 'X-Plane 正在运行，将通过 API 更改飞行。',
  selectDeparture: '请在地图上选择出发地',
  selectAircraft: '请选择飞机',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: '为 X-Plane {{version}} 保存',
  weightFuelLabel: '重量与燃油',
  spawnErrorMissing:
    '在设置的路径中没有找到 X-Plane 可执行文件。请在设置中检查 X-Plane 的安装路径。',
  spawnErrorGeneric: '无法启动 X-Plane。详情请查看日志（设置 > X-Plane 日志）。',
  spawnErrorNeedsAdmin:
    'Windows 拒绝启动 X-Plane。可能需要管理员权限，或被杀毒软件拦截。请尝试以管理员身份运行 Corvane。',
  spawnErrorAccessBlocked:
    'Corvane 已以管理员身份运行，Windows 仍拒绝启动 X-Plane，因此不是权限问题。最可能是被杀毒软件或“文件夹限制访问”拦截。请允许 X-Plane 文件夹，然后重试。',
  spawnErrorNotAllowed: '系统拒绝启动 X-Plane。请检查你是否有权运行 X-Plane 文件夹中的程序。',
  spawnErrorStarting: 'X-Plane 仍在启动。请等它加载完成后，再在这里更改飞行。',
  spawnErrorMaybeLoading: '如果 X-Plane 仍在加载，请等待加载完成。否则：',
  spawnErrorApiUnreachable:
    'X-Plane 正在运行，但 Corvane 无法通过端口 {{port}} 连接。X-Plane 启动时该端口已被其他程序占用，重新启动前 X-Plane 不会重试。请关闭该程序，然后重新启动 X-Plane。',
  spawnErrorApiHeldBy:
    'X-Plane 正在运行，但 Corvane 无法通过端口 {{port}} 连接。{{name}} 正在占用该端口，因此 X-Plane 启动时没有开启 Web API，重新启动前也不会重试。请关闭 {{name}}，然后重新启动 X-Plane。',
  spawnErrorApiHeldByXPlane:
    'X-Plane 正在运行，但 Corvane 无法通过端口 {{port}} 连接。可能有另一个 X-Plane 进程占用该端口，或 X-Plane 被设为拒绝传入连接。请结束多余的 X-Plane 进程，检查 X-Plane 中的“设置”→“网络”，然后重新启动 X-Plane。',
  spawnErrorXPlaneTooOld: 'Corvane 需要 X-Plane 12.4 或更高版本。',
  spawnErrorPathNotConfigured: '尚未设置 X-Plane 安装路径。请在设置 > X-Plane 中设置。',
  spawnErrorInvalidConfig: '飞行配置不完整。请选择飞机和出发地，然后重试。',
  changeFlightRejected: 'X-Plane 没有接受此飞行：{{message}}',
  changeFlightConnectionLost:
    'X-Plane 加载飞行时连接中断（{{reason}}）。请查看 X-Plane：飞行可能已经加载。',
  aircraft,
  liveries: {
    title: '涂装',
    default: '默认',
    previousLivery: '上一个涂装',
    nextLivery: '下一个涂装',
    thumbnailSize: '缩略图大小',
  },
  specs: {
    emptyWeight: '空重',
  },
  config: {
    takeoffWeight: '起飞重量',
    ofMtow: '/ 最大 {{max}}',
    maxHint: '最大起飞重量（MTOW）：飞机起飞时允许的最大重量',
    overweight: '超出上限 {{amount}}',
    spare: '还可增加 {{amount}}',
    emptyHint: '飞机本身的重量，不含燃油、人员和货物',
    payloadHint: '飞行员、乘客和货物',
    fuel: '燃油',
    fuelHint: '发动机启动时油箱中的燃油',
    startState: '起始状态',
    startStateInFlight: '在空中时发动机处于运转状态。冷舱只适用于从地面开始。',
    loadedByXPlane: '此飞机由 X-Plane 自行装载：其文件没有说明燃油在哪些油箱中。',
    livery: '涂装',
    departure: '出发',
    conditions: '时间与天气',
  },
  startState: {
    ready: '就绪',
    cold: '冷舱',
  },
  conditions: {
    untilSunset: '距日落 {{h}}h {{m}}m',
    untilSunrise: '距日出 {{h}}h {{m}}m',
  },
  time: {
    live: '实时',
    set: '选择时间',
    custom: '自定义',
  },
  timePresets: {
    sunrise: '日出',
    sunset: '日落',
  },
  weather,
  weatherModal: {
    customTitle: '自定义天气',
    customHint: '逐层设置云、风和能见度',
  },
  weatherDialog,
  logbook,
};

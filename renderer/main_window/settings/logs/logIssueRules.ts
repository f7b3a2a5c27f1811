/**
 * Sorts lines of X-Plane's log into known kinds of trouble. Small functions build line tests out
 * of substrings and out of other tests, and the table pairs each test with an id and a severity.
 * The order of the table matters where rules overlap: a line with "E/MEM:" and "Physical memory
 * usage" fits both memory_heavy and memory_status, and goes to memory_heavy because that stands
 * first. A new narrow rule therefore belongs above the broader ones that would also take its
 * lines.
 */
export type LogIssueSeverity = 'error' | 'warning' | 'info';

/** Looks at a line as it stands, and in lower case. */
type LineTest = (line: string, lower: string) => boolean;

/**
 * The table is checked against this shape with "satisfies", not annotated with it. An annotation
 * would widen each id to string, and LogIssueId would lose its list of known ids.
 */
interface LogIssueRule {
  id: string;
  severity: LogIssueSeverity;
  /**
   * Needs both forms of the same line: the second argument must be the first in lower case, or the
   * tests that ignore case miss their needles.
   */
  test: LineTest;
}

/**
 * The case must match exactly, and the needles may stand anywhere in the line and in any order. A
 * leading blank in a needle such as " E/PLG:" counts too, so that needle doesn't fit at the very
 * start of a line.
 */
const includesAll =
  (...needles: string[]): LineTest =>
  (line) =>
    needles.every((needle) => line.includes(needle));

/** Whatever the line's case; the needles are in lower case. */
const includesAllLower =
  (...needles: string[]): LineTest =>
  (_line, lower) =>
    needles.every((needle) => lower.includes(needle));

/**
 * Hands both forms of the line on, so tests that mind the case and tests that don't can be mixed.
 * It stops at the first test that fits.
 */
const anyOf =
  (...tests: LineTest[]): LineTest =>
  (line, lower) =>
    tests.some((test) => test(line, lower));

/**
 * Narrows a broad test by a second one: graphics_error wants " E/GFX:" in its exact case, and also
 * a word of failure in whatever case.
 */
const allOf =
  (...tests: LineTest[]): LineTest =>
  (line, lower) =>
    tests.every((test) => test(line, lower));

/**
 * Makes an exception within allOf. "cannot allocate memory in static TLS block" contains "cannot
 * allocate", but the negated "static tls" keeps it out of out_of_memory.
 */
const not =
  (test: LineTest): LineTest =>
  (line, lower) =>
    !test(line, lower);

/**
 * These are parts of words, so "failed" and "crashed" count as well. Plugin and graphics lines
 * need one of them: "E/PLG: it crashed" is an issue, "E/PLG: all is well" is not.
 */
const saysFailure = anyOf(
  includesAllLower('error'),
  includesAllLower('fail'),
  includesAllLower('crash'),
);

/** The kinds of trouble that X-Plane's log tells of. The first rule that fits a line has it. */
export const LOG_ISSUE_RULES = [
  {
    id: 'plugin_manager_error',
    severity: 'error',
    test: includesAll('MACIBM_alert', 'plugin manager internal error'),
  },
  {
    id: 'scenery_pack_problem',
    severity: 'error',
    test: includesAll('MACIBM_alert: 以下地景包有问题'),
  },
  {
    id: 'aircraft_unusable',
    severity: 'error',
    test: includesAll('MACIBM_alert: The aircraft', 'has unusable'),
  },
  { id: 'vulkan_alert', severity: 'error', test: includesAll('MACIBM_alert: Vulkan') },
  { id: 'system_alert', severity: 'error', test: includesAll('E/SYS: MACIBM_alert') },
  { id: 'plugin_assert', severity: 'error', test: includesAll('E/PLG: Plugin assert:') },
  { id: 'plugin_error', severity: 'error', test: allOf(includesAll(' E/PLG:'), saysFailure) },
  { id: 'vulkan_error', severity: 'error', test: includesAll(' E/GFX/VK:', 'VK_ERROR') },
  { id: 'graphics_error', severity: 'error', test: allOf(includesAll(' E/GFX:'), saysFailure) },
  { id: 'aircraft_error', severity: 'error', test: includesAll(' E/ACF:') },
  {
    id: 'memory_heavy',
    severity: 'error',
    test: anyOf(
      includesAll('W/MEM: Entered heavy memory pressure state'),
      includesAll('I/MEM: Entered heavy memory pressure state'),
      includesAll('E/MEM:', 'Physical memory usage'),
    ),
  },
  {
    id: 'plugin_support_file',
    severity: 'error',
    test: includesAllLower('you are missing a required plugin support file'),
  },
  {
    id: 'out_of_memory',
    severity: 'error',
    test: anyOf(
      includesAllLower('out of memory'),
      includesAllLower('memory allocation failed'),
      // Linux says this of a plugin that it can't load, however much memory there is.
      allOf(includesAllLower('cannot allocate'), not(includesAllLower('static tls'))),
      includesAll('内存已满'),
      includesAll('内存不足'),
      includesAll('E/SYS: THREAD FATAL ASSERT', '内存'),
    ),
  },
  {
    id: 'memory_status',
    severity: 'warning',
    test: allOf(
      includesAll(' E/MEM:'),
      anyOf(
        includesAll('Memory status information'),
        includesAll('Physical memory usage'),
        includesAll('Virtual memory usage'),
      ),
    ),
  },
  {
    id: 'access_violation',
    severity: 'error',
    test: anyOf(
      includesAllLower('access violation'),
      includesAllLower('segmentation fault'),
      includesAllLower('sigsegv'),
    ),
  },
  { id: 'dsf_error', severity: 'error', test: includesAll(' E/DSF:') },
  { id: 'scenery_error', severity: 'error', test: includesAll(' E/SCN:') },
  { id: 'network_error', severity: 'warning', test: includesAll(' E/NET:') },
  { id: 'weather_error', severity: 'warning', test: includesAll(' E/WXR:') },
  {
    id: 'sound_error',
    severity: 'warning',
    test: anyOf(includesAll(' E/FMOD:'), allOf(includesAll('FMOD'), includesAllLower('error'))),
  },
  {
    id: 'memory_negative',
    severity: 'warning',
    test: includesAll('I/MEM: Entered negative memory pressure state'),
  },
  {
    id: 'textures_degraded',
    severity: 'warning',
    test: includesAll('I/TEX: Target scale moved to 0.0625'),
  },
  {
    id: 'runloop_backed_up',
    severity: 'warning',
    test: includesAll('W/RLP: Runloop is backed up'),
  },
  {
    id: 'nvapi',
    severity: 'warning',
    test: anyOf(includesAll(' E/NVAPI:'), includesAll('NVAPI_INVALID_USER_PRIVILEGE')),
  },
  {
    id: 'injector_disabled',
    severity: 'warning',
    test: allOf(
      includesAll('I/GFX/VK: Disabled'),
      anyOf(includesAll('ReShade'), includesAll('GamePP')),
    ),
  },
  {
    id: 'plugin_twice',
    severity: 'warning',
    test: includesAllLower('a version of this plugin is already loaded'),
  },
  {
    id: 'tls_failed',
    severity: 'warning',
    test: anyOf(includesAll('SSL/TLS connection failed'), includesAllLower('schannel', 'failed')),
  },
  {
    id: 'memory_regular',
    severity: 'info',
    test: includesAll('I/MEM: Entered regular memory pressure state'),
  },
  { id: 'dataref_replaced', severity: 'info', test: includesAll("Dataref '", 'has been replaced') },
  { id: 'betterpushback_warn', severity: 'info', test: includesAll('BetterPushback', 'WARN:') },
  { id: 'art_controls', severity: 'info', test: includesAll('(Art controls are modified.)') },
] as const satisfies readonly LogIssueRule[];

/**
 * A union of the literal ids in the table, so adding or renaming a rule changes this type along
 * with it.
 */
export type LogIssueId = (typeof LOG_ISSUE_RULES)[number]['id'];

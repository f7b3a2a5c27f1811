/*
 * Maps the names of the assistant's tools to the functions that do the work. get_state is defined
 * here and the other commands come in groups from their own modules; runAssistantCommand looks the
 * name up and passes the arguments on. It catches nothing, so an error inside a command rejects
 * its promise and is left to the caller.
 */
import type { AssistantResult, AssistantToolCall } from '@common/assistant/command';
import type { AssistantToolArgs, AssistantToolName } from '@common/assistant/toolSchemas';
import { chosenAircraft } from './aircraft';
import { type AssistantCommands, answer, refuse } from './commandResult';
import { airportCommands } from './commands/airport';
import { flightPlanCommands } from './commands/flightPlan';
import { launchCommands } from './commands/launch';
import { logbookCommands } from './commands/logbook';
import { mapCommands } from './commands/map';
import { simbriefCommands } from './commands/simbrief';
import { simulatorCommands } from './commands/simulator';
import { startPositionCommands } from './commands/startPosition';
import { taxiCommands } from './commands/taxi';
import { assistantStateSnapshot } from './records/state';

const COMMANDS: AssistantCommands = {
  async get_state() {
    await chosenAircraft();
    // Fetched before the snapshot, so that the stores are all read after the last wait and fit
    // together. Without a global source, navigation_data is null.
    const source = (await navAPI.getDataSources())?.global;
    return answer({
      ...assistantStateSnapshot(),
      navigation_data: source
        ? {
            airac_cycle: source.cycle,
            provider: source.provider || source.source,
            expired: source.isExpired,
          }
        : null,
    });
  },
  ...airportCommands,
  ...startPositionCommands,
  ...flightPlanCommands,
  ...launchCommands,
  ...simulatorCommands,
  ...simbriefCommands,
  ...taxiCommands,
  ...logbookCommands,
  ...mapCommands,
  /** The back end takes it. */
  screenshot: () => refuse('Not available here.'),
};

/** Does in this window what an assistant asks for. */
export const runAssistantCommand = async (command: AssistantToolCall): Promise<AssistantResult> =>
  run(command);

/**
 * Generic over the name, so that the compiler ties the arguments to the tool they belong to.
 */
const run = <Name extends AssistantToolName>({
  name,
  args,
}: {
  name: Name;
  args: AssistantToolArgs<Name>;
}) => COMMANDS[name](args);

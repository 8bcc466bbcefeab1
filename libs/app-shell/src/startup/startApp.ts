import { runModules } from './runModules';
import { startupModules } from './startupModules';

let hasStarted = false;

/** Once per app, while the root layout loads: reloads in development draw it again. */
export function startApp(): void {
  if (hasStarted) return;
  hasStarted = true;
  runModules(startupModules);
}

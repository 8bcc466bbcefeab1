import { runModules, type StartupModule } from './runModules';

let hasStarted = false;

/** Once per app, while the root layout loads: reloads in development draw it again. */
export function startApp(modules: readonly StartupModule[]): void {
  if (hasStarted) return;
  hasStarted = true;
  runModules(modules);
}

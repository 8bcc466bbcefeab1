/** A phone's bundle holds every route. */
export async function fetchDialogCode(_routePath: string): Promise<void> {}

interface LoggedRequest {
  number: number;
  method: string;
  path: string;
  query: string;
  headers: Record<string, string>;
  body: string;
  status?: number;
  at: number;
}

const MOST_KEPT = 5000;

/** Every request the app made, in order, so that a test can read what was really sent. */
export class RequestLog {
  private requests: LoggedRequest[] = [];
  private count = 0;

  add(request: Omit<LoggedRequest, 'number' | 'at'>): LoggedRequest {
    this.count += 1;
    const logged = { ...request, number: this.count, at: Date.now() };
    this.requests.push(logged);
    if (this.requests.length > MOST_KEPT) this.requests.shift();
    return logged;
  }

  list(pathPart = ''): LoggedRequest[] {
    return this.requests.filter((request) => request.path.includes(pathPart));
  }

  clear(): void {
    this.requests = [];
  }
}

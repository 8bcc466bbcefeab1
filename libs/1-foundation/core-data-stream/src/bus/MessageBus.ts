import type { z } from 'zod';

import { reportBusFault } from './reportBusFault';
import type { Topic } from './Topic';

interface Registration {
  handler: (payload: never) => void;
  active: boolean;
}

interface Delivery {
  payload: unknown;
  to: Registration[];
}

interface Line {
  registrations: Set<Registration>;
  /** Deliveries that wait for the running one; none while the line is at rest. */
  waiting: Delivery[] | undefined;
  last: { payload: unknown } | undefined;
}

/**
 * Typed topics between parts that must not import one another.
 *
 * A handler that publishes on the topic it is just hearing is queued behind the running delivery:
 * nested, the remaining handlers would get the newer payload first and end up with the older one.
 */
export class MessageBus {
  private readonly lines = new Map<string, Line>();

  emit<Schema extends z.ZodType>(topic: Topic<Schema>, payload: z.input<Schema>): void {
    const accepted = this.accept(topic, payload);
    if (!accepted) return;
    const line = this.line(topic.name);
    if (topic.sticky) line.last = accepted;
    const delivery = { payload: accepted.payload, to: [...line.registrations] };
    if (line.waiting) {
      line.waiting.push(delivery);
      return;
    }
    line.waiting = [delivery];
    for (let index = 0; index < line.waiting.length; index += 1) {
      const { payload: value, to } = line.waiting[index]!;
      for (const registration of to) call(topic.name, registration, value);
    }
    line.waiting = undefined;
  }

  on<Schema extends z.ZodType>(topic: Topic<Schema>, handler: (payload: z.output<Schema>) => void): () => void {
    const registration: Registration = { handler, active: true };
    const line = this.line(topic.name);
    line.registrations.add(registration);
    if (topic.sticky && line.last) call(topic.name, registration, line.last.payload);
    return () => {
      registration.active = false;
      line.registrations.delete(registration);
    };
  }

  /** The last accepted payload of a sticky topic. */
  last<Schema extends z.ZodType>(topic: Topic<Schema>): z.output<Schema> | undefined {
    return this.lines.get(topic.name)?.last?.payload as z.output<Schema> | undefined;
  }

  private accept(topic: Topic, payload: unknown): { payload: unknown } | undefined {
    try {
      const result = topic.schema.safeParse(payload);
      if (result.success) return { payload: result.data };
      const fields = result.error.issues.map((issue) => `${issue.path.join('.') || '(payload)'} ${issue.code}`);
      reportBusFault(`"${topic.name}" refused a payload`, fields.join(', '));
    } catch (error) {
      // A transform of the schema may throw; the emitter is not to suffer for it.
      reportBusFault(`"${topic.name}" could not check a payload`, nameOf(error));
    }
    return undefined;
  }

  private line(name: string): Line {
    let line = this.lines.get(name);
    if (!line) {
      line = { registrations: new Set(), waiting: undefined, last: undefined };
      this.lines.set(name, line);
    }
    return line;
  }
}

function call(topic: string, registration: Registration, payload: unknown): void {
  if (!registration.active) return;
  try {
    registration.handler(payload as never);
  } catch (error) {
    reportBusFault(`a handler of "${topic}" threw`, nameOf(error));
  }
}

function nameOf(error: unknown): string {
  return error instanceof Error ? `${error.name}: ${error.message}` : typeof error;
}

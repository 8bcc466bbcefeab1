import type { z } from 'zod';

interface TopicOptions<Schema extends z.ZodType> {
  name: string;
  sticky?: boolean;
  schema: Schema;
}

/** What a publisher and its subscribers agree on. Two topics of one name are the same topic. */
export class Topic<Schema extends z.ZodType = z.ZodType> {
  readonly name: string;
  readonly sticky: boolean;
  readonly schema: Schema;

  constructor({ name, sticky = false, schema }: TopicOptions<Schema>) {
    this.name = name;
    this.sticky = sticky;
    this.schema = schema;
  }
}

/** What may be emitted on a topic. */
export type TopicInput<T> = T extends Topic<infer Schema> ? z.input<Schema> : never;
/** What its handlers receive. */
export type TopicPayload<T> = T extends Topic<infer Schema> ? z.output<Schema> : never;

import type { z } from 'zod';

import { Topic } from './Topic';

interface Channel {
  feature: string;
  topic<Schema extends z.ZodType>(name: string, options: { sticky?: boolean; schema: Schema }): Topic<Schema>;
}

/** A naming aid: the topics of one feature share its name as their first word. */
export function createChannel(feature: string): Channel {
  return {
    feature,
    topic: (name, { sticky, schema }) => new Topic({ name: `${feature}.${name}`, sticky: sticky === true, schema }),
  };
}

import { Body } from '@varantis/ui/Typography';

import { useJoinNote } from './joins';

/** Stands by the button with which a player joins a board. */
export function JoinNote({ boardId }: { boardId: string }) {
  const note = useJoinNote(boardId);
  if (!note) return null;
  return (
    <Body
      size="sm"
      color={note.isError ? 'status-negative' : 'fg-default'}
      role={note.isError ? 'alert' : 'status'}
      className="text-center"
    >
      {note.text}
    </Body>
  );
}

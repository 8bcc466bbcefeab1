/**
 * For a call whose success says nothing more. A page that something on the way shows in the service's place is no
 * answer: reading it fails, as an answer that can't be read does, and what became of the request is unknown.
 */
export async function expectOwnAnswer(response: Response): Promise<void> {
  const body = await response.text();
  if (body) JSON.parse(body);
}

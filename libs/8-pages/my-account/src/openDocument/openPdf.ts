import { ApiGatewayClient } from '@varantis/core-networking';
import { openDocument } from './openDocument';
import { MimeTypes } from './types';

/** Reads a PDF from the player-account service and opens it under this name. */
export async function openPdf(url: string, name: string): Promise<void> {
  const response = await ApiGatewayClient.get(url, { Accept: MimeTypes.pdf });
  await openDocument(await response.arrayBuffer(), { filename: `${name}.pdf`, mimeType: MimeTypes.pdf });
}

/*
 * Builds the support chat as one static page whose own script plays both sides. Sending a message
 * appends it to the log, followed by a fixed reply, without any request to the server. The
 * conversation is therefore gone once the page is reloaded.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import { sitePage } from '../../pages/sitePage';

/**
 * #log takes the free height of main and scrolls its own overflow, which the script relies on when
 * it sets scrollTop.
 */
const style = `
body { height: 100dvh }
main { display: flex; flex-direction: column; gap: 12px; min-height: 0; padding-block: 16px 4px }
h1 { margin: 0; font-size: 20px }
#log { display: flex; flex: 1; flex-direction: column; gap: 8px; overflow-y: auto }
#log p { align-self: start; max-width: 85%; margin: 0; padding: 10px 14px; overflow-wrap: anywhere }
#log .own { align-self: end; border: 0; background: var(--accent); color: var(--on-accent) }
form { display: flex; gap: 8px }
input { flex: 1; min-width: 0; padding: 0 16px; border: 1px solid var(--subtle); border-radius: 24px;
  background: var(--card); color: inherit; font: inherit }
`;

/**
 * Messages are added through textContent, so typed markup shows as plain text. preventDefault
 * keeps the form from loading the page anew, and the message is read before reset clears it.
 */
const body = html`<h1>How can we help?</h1>
  <div id="log" role="log">
    <p class="card">Hi, I’m the Varantis assistant. Tell me what you need and I’ll find the right person.</p>
  </div>
  <form>
    <input name="message" aria-label="Message" placeholder="Type a message" autocomplete="off" required />
    <button class="button">Send</button>
  </form>
  <script>
    const log = document.getElementById('log');
    const say = (textContent, className) =>
      log.append(Object.assign(document.createElement('p'), { textContent, className }));
    document.forms[0].addEventListener('submit', (event) => {
      event.preventDefault();
      say(event.target.message.value, 'card own');
      say('Thanks. You’re in the queue, and an agent will join you here.', 'card');
      event.target.reset();
      log.scrollTop = log.scrollHeight;
    });
  </script>`;

/** The conversation stays in the page: no agent ever joins. */
export const chatPage = (c: Context) => sitePage(c, { site: 'Varantis Support', title: 'Live Chat', body, style });

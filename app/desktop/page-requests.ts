export type PageAnswer = string | boolean | null | object;
type PageRequestHandler = (body: string) => PageAnswer;

const handlers = new Map<string, PageRequestHandler>();

/** Answers one kind of request of the page, which waits meanwhile. */
export function answerPage(request: string, handler: PageRequestHandler): void {
  handlers.set(request, handler);
}

export function findPageRequest(request: string): PageRequestHandler | undefined {
  return handlers.get(request);
}

/** Runs what the first picture can do without as soon as it stands: done before, it would only keep the player waiting. */
export function afterFirstPicture(task: () => void): void {
  const observer = new PerformanceObserver((paints) => {
    if (paints.getEntriesByName('first-contentful-paint').length === 0) return;
    observer.disconnect();
    setTimeout(task);
  });
  observer.observe({ type: 'paint', buffered: true });
}

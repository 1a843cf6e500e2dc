// Looking up roles asks for the style of every element again and again, and each time jsdom matches
// all rules anew. The app's rules only go by an element's own classes: until one of these changes,
// or something above that it inherits from, the first answer holds.
if (typeof document !== 'undefined') {
  const compute = window.getComputedStyle.bind(window);
  const known = new WeakMap();
  const forget = (records) => {
    for (const target of new Set(records.map((record) => record.target))) {
      known.delete(target);
      for (const element of target.querySelectorAll('*')) known.delete(element);
    }
  };
  const changes = new MutationObserver(forget);
  changes.observe(document, { attributes: true, subtree: true });

  window.getComputedStyle = (element, pseudo) => {
    if (pseudo || !document.contains(element)) return compute(element, pseudo);
    // Those that the observer hasn't been told of yet.
    forget(changes.takeRecords());
    if (!known.has(element)) known.set(element, compute(element));
    return known.get(element);
  };
}

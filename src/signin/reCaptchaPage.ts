/** A value as a literal of a page's script: no text can end the script element. */
const asLiteral = (value: string) => JSON.stringify(value).replaceAll('<', '\\u003c');

/** A page that asks for one token and posts it to the app. */
export function reCaptchaPage(script: string, siteKey: string): string {
  const address = `${script}?render=${encodeURIComponent(siteKey)}`;
  return `<!doctype html><html><head>
<script src="${address}"></script>
<script>
  grecaptcha.ready(function () {
    grecaptcha.execute(${asLiteral(siteKey)}, { action: 'form' }).then(function (token) {
      window.ReactNativeWebView.postMessage(token);
    });
  });
</script>
</head><body></body></html>`;
}

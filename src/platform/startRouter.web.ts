// Not until the app's script has run to its end. The toolkit tries style rules that only some browsers know, and while an
// error is thrown within the script itself, the browser reads all of it once more to tell where.
// eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would run at once
queueMicrotask(() => require('expo-router/entry'));

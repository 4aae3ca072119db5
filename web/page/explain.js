// Returns the message and the stack of an error. In Safari and Firefox, the stack doesn't contain the message.
export const explain = error =>
  error?.stack?.includes(error.message) ? error.stack : [error, error?.stack].filter(Boolean).join('\n');

// The drawing library asks for a navigator while it is being loaded.
globalThis.navigator ??= { userAgent: 'test', platform: 'test' };

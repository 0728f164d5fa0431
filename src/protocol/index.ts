export * from './fields';
export * from './GameProtocol';
export * from './packet';
export * from './proxyPackets';
export * from './WSPacket';

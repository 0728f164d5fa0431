/** The package's main file is no module for Node.js; the one beside it is, but comes without types. */
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}

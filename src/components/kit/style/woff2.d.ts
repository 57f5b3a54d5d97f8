declare module '*.woff2' {
  /** In the browser's build a file stands for its address. */
  const address: string;
  export default address;
}

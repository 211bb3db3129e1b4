// The bundler turns a picture into its number in the list of assets

declare module '*.jpg' {
  const picture: number;
  export default picture;
}

declare module '*.png' {
  const picture: number;
  export default picture;
}

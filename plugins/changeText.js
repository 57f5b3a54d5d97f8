/**
 * Changes one place of a generated file. A new edition of the tools may write the file otherwise: then
 * this stops the build, where a phone would show a white screen.
 */
module.exports = function changeText(file, place, replacement) {
  if (!place.test(file.contents)) throw new Error(`${file.path} has no ${place} to change.`);
  file.contents = file.contents.replace(place, replacement);
};

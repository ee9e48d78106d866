// What the bundler would take by itself; the tests need it spelled out.
module.exports = { presets: ['babel-preset-expo'] };

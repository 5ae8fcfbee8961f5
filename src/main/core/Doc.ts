/** One line that tells when the scripts were loaded; imported for that alone. */
console.log('[Doc>constructor:23]>>脚本编译...', new Date().toLocaleString());

export {};

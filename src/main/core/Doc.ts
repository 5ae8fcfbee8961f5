/** Logs when the scripts were loaded. This module is imported only for that side effect. */
console.log('[Doc>constructor]>>脚本编译...', new Date().toLocaleString());

export {};

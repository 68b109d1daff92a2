// Before zone.js: it would rewrite some thousand `on…` properties at each start, and nothing here needs the zone there.
Object.assign(globalThis, { __Zone_disable_on_property: true });

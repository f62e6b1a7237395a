namespace Kroxy.Server;

/// <summary>Everything the services remember. Times are UTC.</summary>
static class Schema
{
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS players (
            uid INTEGER PRIMARY KEY AUTOINCREMENT, time TEXT NOT NULL,
            alias TEXT NOT NULL DEFAULT '', region TEXT NOT NULL DEFAULT '');

        CREATE TABLE IF NOT EXISTS accounts (
            type TEXT NOT NULL, sid TEXT NOT NULL, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
            PRIMARY KEY (type, sid), UNIQUE (type, uid));

        CREATE TABLE IF NOT EXISTS saves (
            uid INTEGER PRIMARY KEY REFERENCES players ON DELETE CASCADE, time TEXT NOT NULL,
            guid TEXT NOT NULL, name TEXT NOT NULL, weight INTEGER NOT NULL, save TEXT NOT NULL, dress TEXT NOT NULL);

        CREATE TABLE IF NOT EXISTS backups (
            id INTEGER PRIMARY KEY, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE, time TEXT NOT NULL,
            stat TEXT NOT NULL, data TEXT NOT NULL, save TEXT NOT NULL, dress TEXT NOT NULL);

        CREATE TABLE IF NOT EXISTS friendships (
            uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
            friend INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
            PRIMARY KEY (uid, friend));

        CREATE TABLE IF NOT EXISTS push_tokens (
            token TEXT PRIMARY KEY, provider TEXT NOT NULL, uid INTEGER NOT NULL REFERENCES players ON DELETE CASCADE);

        CREATE TABLE IF NOT EXISTS support_files (dino_id TEXT PRIMARY KEY, file TEXT NOT NULL, key TEXT NOT NULL);

        CREATE TABLE IF NOT EXISTS events (
            id INTEGER PRIMARY KEY, time TEXT NOT NULL, uid INTEGER NOT NULL, name TEXT NOT NULL, details TEXT NOT NULL);

        CREATE TABLE IF NOT EXISTS errors (
            id INTEGER PRIMARY KEY, time TEXT NOT NULL,
            version TEXT NOT NULL, dino_id TEXT NOT NULL, device TEXT NOT NULL, message TEXT NOT NULL);
        """;
}

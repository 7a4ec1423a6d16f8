namespace Mirevo.LocalServer.Accounts;

interface IStateStore
{
    /// <summary>
    /// The newest copy that can be read and has all it needs. A damaged one before it is put out of the way and kept.
    /// </summary>
    Loaded<T> Load<T>(string name, Predicate<T> isWhole) where T : class, IMessage<T>, new();

    /// <summary>The same without touching anything.</summary>
    T? Peek<T>(string name, Predicate<T> isWhole) where T : class, IMessage<T>, new();

    /// <summary>The same, but null when the newest copy is damaged.</summary>
    T? PeekNewest<T>(string name, Predicate<T> isWhole) where T : class, IMessage<T>, new();

    /// <summary>Returns at once; the state is written soon after, and tried again while that fails.</summary>
    void Save(string name, byte[] state);

    void Delete(string name);

    /// <summary>What is stored here.</summary>
    IReadOnlyList<string> Names { get; }

    /// <summary>For what belongs to the server itself, so that no account can have its name.</summary>
    IStateStore Folder(string name);
}

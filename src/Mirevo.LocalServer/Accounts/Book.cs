namespace Mirevo.LocalServer.Accounts;

/// <summary>What is stored for the whole server and not for an account, such as all guilds.</summary>
/// <param name="folder">Of its own, so that no account can have its name.</param>
/// <param name="isWhole">A damaged book without its main parts can look like an empty one.</param>
sealed class Book<T>(IStateStore saves, string folder, Func<T> first, Predicate<T> isWhole, Action<string> log)
    where T : class, IMessage<T>, new()
{
    const string Name = "book";

    readonly IStateStore _store = saves.Folder(folder);
    T? _content;

    /// <summary>What the file holds; null until something was written.</summary>
    byte[]? _stored;

    public T Content => _content ??= Load() ?? first();

    /// <summary>Writes it if anything has changed.</summary>
    public void Store()
    {
        var state = Content.ToByteArray();
        if (_stored != null && state.AsSpan().SequenceEqual(_stored))
            return;
        _store.Save(Name, state);
        _stored = state;
    }

    T? Load()
    {
        var (state, aside) = _store.Load(Name, isWhole);
        if (aside != null)
            log($"The {folder} were damaged and are kept as {aside}; {(state == null ? "new ones have begun" : "the copy from before is used")}.");
        return state;
    }
}

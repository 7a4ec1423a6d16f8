namespace Mirevo.LocalServer.Accounts;

/// <summary>What is stored for the whole server and not for an account, such as all guilds.</summary>
/// <param name="folder">Of its own, so that no account can have its name.</param>
sealed class Book<T>(IStateStore saves, string folder, Func<T> first) where T : class, IMessage<T>, new()
{
    const string Name = "book";

    readonly IStateStore store = saves.Folder(folder);
    T? content;

    public T Content => content ??= Load() ?? first();

    public void Store() => store.Save(Name, Content.ToByteArray());

    T? Load() => store.Load(Name) is { } state ? new MessageParser<T>(() => new T()).ParseFrom(state) : null;
}

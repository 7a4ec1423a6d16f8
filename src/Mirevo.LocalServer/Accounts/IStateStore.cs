namespace Mirevo.LocalServer.Accounts;

interface IStateStore
{
    /// <summary>Null for an account that was never stored.</summary>
    byte[]? Load(string account);

    void Save(string account, byte[] state);

    void Delete(string account);

    /// <summary>Puts a state that can't be read out of the way, and keeps it. Returns where it is.</summary>
    string SetAside(string account);

    /// <summary>For what belongs to the server itself, so that no account can have its name.</summary>
    IStateStore Folder(string name);
}

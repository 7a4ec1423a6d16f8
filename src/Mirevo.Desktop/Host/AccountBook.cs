namespace Mirevo.Desktop;

/// <summary>All accounts on this machine, as stored.</summary>
sealed class AccountBook
{
    /// <summary>Id of the account that played last.</summary>
    public string Last { get; set; } = "";

    public List<LocalAccount> Accounts { get; set; } = [];
}

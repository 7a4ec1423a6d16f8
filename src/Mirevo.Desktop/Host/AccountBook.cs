namespace Mirevo.Desktop;

/// <summary>All accounts of this machine, as they are stored.</summary>
sealed class AccountBook
{
    /// <summary>Id of the account that played last.</summary>
    public string Last { get; set; } = "";

    public List<LocalAccount> Accounts { get; set; } = [];
}

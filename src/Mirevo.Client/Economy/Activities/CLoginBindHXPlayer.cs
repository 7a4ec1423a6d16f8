namespace Mirevo.Client.Economy;

/// <summary>The player of the publisher's platform can be bound to the account.</summary>
[Pending]
public class CLoginBindHXPlayer : CActivity;

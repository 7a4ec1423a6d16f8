namespace Mirevo.Client.App;

/// <summary>Binds the account to more login channels.</summary>
public class ChannelBindInfo
{
    [Pending]
    public void Initialize() { }

    [Pending]
    public void Uninitalize() { }
}

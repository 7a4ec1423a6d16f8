namespace Mirevo.Client.Economy;

/// <summary>Something that the player can take part in.</summary>
public class CActivity
{
    /// <summary>One of <see cref="ActivityType"/>.</summary>
    public virtual int ATType => 0;

    [Pending]
    public virtual bool IsShow => false;

    /// <summary>Whether the lobby shows a button for it.</summary>
    [Pending]
    public virtual bool IsShow2 => false;

    /// <returns>Whether it has all the data it needs.</returns>
    [Pending]
    public virtual bool InitConfig() => true;

    [Pending]
    public virtual void Login(CSRspLogin rsp) { }

    /// <summary>Called before the activity is replaced by the one of the next login.</summary>
    public virtual void Dispose() { }
}

namespace Mirevo.Client.Economy;

/// <summary>Something that the player can take part in.</summary>
public class CActivity
{
    /// <summary>One of <see cref="ActivityType"/>.</summary>
    public virtual int ATType => 0;

    [Pending]
    public virtual bool IsShow => false;

    /// <summary>The lobby has an entry for it.</summary>
    [Pending]
    public virtual bool IsShow2 => false;

    /// <returns>Whether there is enough to offer it.</returns>
    [Pending]
    public virtual bool InitConfig() => true;

    [Pending]
    public virtual void Login(CSRspLogin rsp) { }
}

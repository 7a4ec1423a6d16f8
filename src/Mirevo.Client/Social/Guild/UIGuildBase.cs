namespace Mirevo.Client.Social;

/// <summary>A window about guilds. It hears what the <see cref="GuildManager"/> tells, until it is destroyed.</summary>
public abstract class UIGuildBase<T> : UIMenu<T> where T : UIGuildBase<T>
{
    /// <summary>Only members see it.</summary>
    protected virtual bool NeedsGuild => true;

    public virtual void OnClose() => Close();

    protected override void OnInitialize()
    {
        RegEventHandler<CEvent.GuildExit>(_ =>
        {
            if (NeedsGuild && IsVisable)
                LeaveGuild();
        });
        AtEnd(() => CEventManager.UnregEventHandler(this));
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        if (NeedsGuild && !GuildManager.Instance.HasGuild())
            CallLater(LeaveGuild, 0); // the lobby can't go back while it enters a screen
    }

    protected void RegEventHandler<TNews>(Action<TNews> listener) where TNews : IEvent =>
        CEventManager.RegEventHandler<TNews>(this, (_, news) => listener(news));

    /// <summary>The player is no member any more.</summary>
    protected virtual void LeaveGuild() => Close();
}

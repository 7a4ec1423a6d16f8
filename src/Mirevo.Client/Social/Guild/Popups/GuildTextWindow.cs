namespace Mirevo.Client.Social;

/// <summary>Where somebody writes for the guild. What can't be sent stays, to be mended.</summary>
public abstract class GuildTextWindow<T> : UIGuildBase<T> where T : GuildTextWindow<T>
{
    public InputField InputField;

    protected static GuildManager Guilds => GuildManager.Instance;

    protected static GuildCommonInfo? Rules => CfgDataMgr.Instance.GetGuildCommonCfg();

    protected abstract uint? Longest { get; }

    /// <summary>What the guild has said until now.</summary>
    protected abstract string Before { get; }

    public void OnBtnConfirm()
    {
        var text = InputField.Text.Trim();
        if (GuildUtility.FaultOfNotice(text, Longest) is { } fault)
            UIPopupTips.ShowLocalized(fault);
        else
            Send(text);
    }

    protected abstract void Send(string text);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        InputField.CharacterLimit = (int)(Longest ?? 0);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        InputField.Text = Before;
    }
}

namespace Mirevo.Client.Social;

/// <summary>Gives the player's guild another name.</summary>
[ResourceConfig("UI/Templates/Hall/Guild/UIGuildRename")]
[With<UIHallGuildMain>]
public class UIGuildRename : UIGuildBase<UIGuildRename>
{
    public InputField InputFieldName;
    public Text TextCost;
    public Image ItemIcon;

    static string Before => GuildManager.Instance.Guild.baseInfo.Name;

    static Consume? Cost => CfgDataMgr.Instance.GetGuildCommonCfg()?.GuildRenameConsume is { Count: > 0 } cost ? cost : null;

    public void RandomName() => InputFieldName.Text = RandomRoleName.GetOneRandomName();

    public void OnBtnOk()
    {
        var name = GuildUtility.CleanName(InputFieldName.Text);
        if ((name == Before ? "SetName_6" : GuildUtility.FaultOf(name)) is { } fault)
            UIPopupTips.ShowLocalized(fault);
        else if (Cost is { } cost)
            NamePayment.Ask(cost, Send, Close);
        else
        {
            Send();
            Close();
        }

        void Send() => GuildManager.Instance.ReqGuildModify(new CSReqGuildModify { Name = name }, GuildAuthorityType.ChangeName);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        GuildUtility.KeepClean(InputFieldName);
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        InputFieldName.Text = Before;
        var cost = Cost;
        TextCost.Content = cost == null ? Localization.GetText("Hall_ModifyNameFree")
            : Localization.GetText("Hall_ModifyNameComment", cost.Count);
        ItemIcon.Node.SetActive(cost != null);
        ItemIcon.SetSpriteDynamic(GoodsData.Create(cost?.Id ?? 0, 0)?.GetSpriteName(eSpriteSizeType.Null));
    }
}

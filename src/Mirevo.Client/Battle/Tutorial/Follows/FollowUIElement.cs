namespace Mirevo.Client.Battle;

/// <summary>A control that is always there.</summary>
public class FollowUIElement : BaseFollow
{
    public UIElementType CurUIElementType;

    public enum UIElementType
    {
        ReadyButton = 0, StoreButton = 1, EquipButton = 2,
        Purse = 10, Level = 11, ExpButton = 12, RivalName = 13, Synergies = 14, FirstItem = 15, CombineButton = 16,
        Text_Stage = 100,
    }

    protected override bool IsChanging => CurUIElementType is UIElementType.FirstItem or UIElementType.CombineButton;

    protected override Node? FindTarget() => UIBattleInfoPanel.Instance is not { } info ? null : CurUIElementType switch
    {
        UIElementType.ReadyButton => info.Button_FormationEnd.Node,
        UIElementType.StoreButton => info.Button_Store.Node,
        UIElementType.EquipButton => UIBattleEquipPanel.Instance?.Button_Equip,
        UIElementType.Purse => info.Button_Gold,
        UIElementType.Level => info.Button_Level,
        UIElementType.ExpButton => info.GuideButton_ReadChessBook.Node,
        UIElementType.RivalName => info.Text_MatchPlayerName.Node,
        UIElementType.Synergies => UIBattleGroupBuffPanel.Instance?.GridLayout_BuffContent.Node,
        UIElementType.FirstItem => GuideSight.FirstItem?.Node,
        UIElementType.CombineButton => UIEquipComposeTreePanel.Instance?.Button_InChessman.Node,
        UIElementType.Text_Stage => info.Text_Stage.Node,
        _ => null,
    };
}

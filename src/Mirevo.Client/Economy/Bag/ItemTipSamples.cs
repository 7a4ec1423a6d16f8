namespace Mirevo.Client.Economy;

sealed class ItemTipSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupTipsExt)] = () => UIPopupTipsExt.ShowItem(Control(-300, 100), Text("Common_Prompt"), LongText),
        [nameof(UIPopupTipsExt) + "-left"] = () => UIPopupTipsExt.ShowItem(Control(400, -100), "", Text("NetExp_0"), eTipsPos.Left, isNeedShade: true),
    };
}

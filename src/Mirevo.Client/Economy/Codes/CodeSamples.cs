namespace Mirevo.Client.Economy;

sealed class CodeSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new() { [nameof(UIPopupCodeAward)] = () => UIPopupCodeAward.OpenUI() };
}

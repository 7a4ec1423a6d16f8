namespace Mirevo.Desktop;

sealed class HostSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        ["HostPlayers"] = Studio.ShowPlayers,
        ["HostQuestion"] = () => Then(Studio.ShowPlayers, "BtnRename"),
        ["HostQuestion-delete"] = () => Then(Studio.ShowPlayers, "BtnDelete"),
        ["HostHelp"] = Studio.ShowHelp,
        ["HostHelper"] = () => Then(Studio.ShowHelper, "BtnAsk"),
        ["HostMachine"] = Studio.ShowMachine,
        ["HostCashier"] = Studio.ShowCashier,
    };

    static void Then(Action show, string control)
    {
        show();
        Studio.Click(control);
    }
}

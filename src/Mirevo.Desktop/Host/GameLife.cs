namespace Mirevo.Desktop;

/// <summary>Calls about start, exit and errors of the game.</summary>
sealed class GameLife
{
    public GameLife(DesktopHost host, TextLog errors, Accounts accounts)
    {
        host.On(HostCalls.doInit, (string receiver) =>
        {
            host.Open();
            host.Post("onInitSuccess", accounts.KnownUser);
        });
        host.On(HostCalls.doExit, (string reason) => false); // the client then shows its own dialog
        host.On(HostCalls.forceExit, () => { IsOver = true; });
        host.On(HostCalls.readyDoSplash, () => host.Post("OnSplashFinish"));
        host.On(HostCalls.checkSplashState, () => { }); // already answered by readyDoSplash
        host.On(HostCalls.reportError, (string message, string? stackTrace) => errors.Write($"{message}\n{stackTrace}"));

        host.On(HostCalls.havePermission, (string permission) => "result2");
        host.On(HostCalls.RequestPermissions, (string permission) => host.Post("ResultPermission", "true"));
        host.On(HostCalls.setPermission, () => { });
        host.On(HostCalls.checkHasPermission, (string permission) => true);
        host.On(HostCalls.checkAndRequestPermission, (string permission) => true);
        host.On(HostCalls.hasContactsPermission, () => false);
        host.On(HostCalls.getPhoneNumber, () => host.Post("onGetPhoneNumberFail", "{}"));
    }

    /// <summary>The program exits after the current frame.</summary>
    public bool IsOver { get; private set; }
}

namespace Mirevo.Client.Tests.Login;

[Collection(nameof(Game))]
public class DamagedGameTests
{
    /// <summary>After a copy that broke off. Otherwise the player would look at a black window.</summary>
    [Fact]
    public void WithoutTheWindowOfTheLoginTheGameEnds()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "The message would wait for a click.");
        using var package = new TestPackage();
        package.Open();
        using var host = new TestHost();
        Fsm.CreateSingleton<GameStateAttribute>().EnterState(LoginState.Name);
        Assert.Single(host.Of(HostCalls.forceExit));
        Singletons.EndAll();
    }
}

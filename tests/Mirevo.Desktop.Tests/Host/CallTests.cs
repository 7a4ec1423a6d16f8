using System.Reflection;

namespace Mirevo.Desktop.Tests.Host;

[Collection(nameof(Game))]
public sealed class CallTests : HostFixture
{
    [Fact]
    public void EveryCallOfTheClientHasAnAnswer()
    {
        var options = Options.Read(["--server", "127.0.0.1:1", "--no-open"]);
        using var setup = new HostSetup(options, Folders);
        var known = ((DesktopHost)HostApi.Host!).Calls;
        var asked = typeof(HostCalls).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (string)field.GetValue(null)!);
        Assert.Equal([HostCalls.InstallAPK], asked.Except(known)); // the client asks for it first
        Assert.Empty(known.Except(asked));
        HostApi.Host = null;
    }

    [Fact]
    public void ArgumentsMustFitTheCall()
    {
        Host.On("add", (int a, int? b) => a + (b ?? 0));
        Host.On("fail", (Action)(() => throw new InvalidOperationException("no")));
        Assert.Equal(3, (int)Call("add", 1, 2)!);
        Assert.Equal(1, (int)Call("add", 1, null)!);
        Assert.All<Action>([() => Call("add", 1), () => Call("add", "1", 2), () => Call("add", null, 2),
            () => Call("subtract"), () => Call("fail")],
            call => Assert.Throws<HostCallException>(call));
    }

    [Fact]
    public void MessagesWaitForTheirReceiver()
    {
        var host = new DesktopHost(_ => { });
        host.Post("first");
        Assert.False(host.TryTake(out _));
        host.Open();
        Assert.True(host.TryTake(out var message));
        Assert.Equal("first", message.Name);
    }

    [Fact]
    public void WhatIsSaidIsNeverLogged()
    {
        var log = new List<string>();
        var host = new DesktopHost(log.Add);
        host.On("login", (string token) => host.Post("done", "secret"));
        host.Call("login", ["secret"]);
        Assert.DoesNotContain(log, line => line.Contains("secret"));
        Assert.NotEmpty(log);
    }
}

namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public sealed class DebugConfigTests : IDisposable
{
    readonly TestFolder _folder = new();

    public DebugConfigTests() => Device.DataFolder = _folder.Path;

    public void Dispose()
    {
        _folder.Dispose();
        DebugConfig.Reload();
    }

    [Theory]
    [InlineData(null, null, null, false)]
    [InlineData("debug = TRUE", "10.0.0.1:7001", null, true)]
    [InlineData("server=10.0.0.2:7001;10.0.0.3:7001\r\nversion=9.9.9\r\ndebug=yes", "10.0.0.2:7001;10.0.0.3:7001", "9.9.9", false)]
    [InlineData("// server=x:1\n=debug\ndebug\nversion=\n\0\u0001\u0002", "10.0.0.1:7001", null, false)]
    public void FilesOfATesterOverrideServerAndVersion(string? config, string? server, string? version, bool isDebugMode)
    {
        if (config != null)
        {
            File.WriteAllText(_folder["mirevo_svrurl.txt"], " 10.0.0.1:7001 \nignored");
            File.WriteAllText(_folder["mirevo_debugconfig.txt"], config);
        }
        DebugConfig.Reload();
        Assert.Equal((server, version, isDebugMode), (DebugConfig.ServerUrl, DebugConfig.AppVersion, DebugConfig.IsDebugMode));
        Assert.Equal(isDebugMode ? LogKind.Info : LogKind.Error, Log.Least);
    }

    [Fact]
    public void ToolsHearThatTheFilesAreGone()
    {
        File.WriteAllText(_folder["mirevo_debugconfig.txt"], "debug=true");
        DebugConfig.Reload();
        DebugConfig.SetServerUrl("10.0.0.1:7001");
        var heard = new List<bool>();
        void Hear() => heard.Add(DebugConfig.IsDebugMode);
        DebugConfig.Changed.Add(Hear);

        File.Delete(_folder["mirevo_debugconfig.txt"]);
        DebugConfig.SetServerUrl("");
        DebugConfig.Reload();
        DebugConfig.Changed.Remove(Hear);
        Assert.Equal([false], heard);
        Assert.Null(DebugConfig.ServerUrl);
    }
}

namespace Mirevo.LocalServer.Http;

/// <summary>Hands out the files of one folder.</summary>
sealed class StaticHttp : LocalHttp
{
    /// <summary>So that a server that comes back hands them out where clients still look.</summary>
    const int UsualPort = 27417;

    readonly string _folder;

    public StaticHttp(string folder, TimeProvider clock) : base(clock, UsualPort)
    {
        _folder = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        Start();
    }

    protected override byte[]? Answer(HttpCall call)
    {
        var name = call.Path;
        if (call.Method != "GET" || name.Contains('\0'))
            return null;
        var path = Path.GetFullPath(Path.Combine(_folder, name));
        return path.StartsWith(_folder, StringComparison.Ordinal) && File.Exists(path) ? File.ReadAllBytes(path) : null;
    }
}

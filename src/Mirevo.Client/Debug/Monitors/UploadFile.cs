using System.Diagnostics;

namespace Mirevo.Client.Debug;

/// <summary>Copies photographs to a folder that a team shares.</summary>
public static class UploadFile
{
    /// <summary>Into a new folder for each hour.</summary>
    /// <param name="share">A mounted folder, or a network path on Windows.</param>
    /// <returns>Where they are now; null if the share can't be reached.</returns>
    public static string? UploadArtFile(string uploadDir, string share)
    {
        if (!Directory.Exists(share) && !_ConnectState(share))
            return null;
        var now = Util.GetSvrDateTime();
        var target = Path.Combine(share, $"{now.Year}_{now.Month}_{now.Day}_{now.Hour}");
        _UploadDir(uploadDir, target);
        return target;
    }

    /// <summary>The files of all folders directly below one.</summary>
    internal static void _UploadDir(string srcDir, string dstDir)
    {
        foreach (var folder in Directory.GetDirectories(srcDir))
        {
            var target = Directory.CreateDirectory(Path.Combine(dstDir, Path.GetFileName(folder))).FullName;
            foreach (var file in Directory.GetFiles(folder))
                File.Copy(file, Path.Combine(target, Path.GetFileName(file)), overwrite: true);
        }
    }

    static bool _ConnectState(string share)
    {
        if (!OperatingSystem.IsWindows())
            return false;
        using var command =
            Process.Start(new ProcessStartInfo("net", ["use", share]) { CreateNoWindow = true, RedirectStandardError = true })!;
        var fault = command.StandardError.ReadToEnd();
        command.WaitForExit();
        if (fault != "")
            Log.Error(fault);
        return fault == "";
    }
}

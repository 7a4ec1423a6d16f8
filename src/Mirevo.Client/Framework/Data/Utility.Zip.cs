using ICSharpCode.SharpZipLib.Checksum;
using ICSharpCode.SharpZipLib.Zip;

namespace Mirevo.Client.Framework;

public static partial class Utility
{
    const int ZipLevel = 6;

    /// <summary>Packs a folder.</summary>
    /// <param name="staicPath">Removed from the start of all paths, except for its last folder.</param>
    /// <param name="startName">Added in front of all entry names.</param>
    /// <returns>False if the folder doesn't exist. Throws on other errors.</returns>
    public static bool ZipDirectory(string strFile, string strZip, string staicPath, string startName = "", string? password = null) =>
        Directory.Exists(strFile) && ZipDirectoryPath([strFile], strZip, staicPath, startName, password);

    /// <summary>Packs several folders into one archive.</summary>
    /// <inheritdoc cref="ZipDirectory"/>
    public static bool ZipDirectoryPath(IReadOnlyCollection<string>? liststrFile, string strZip, string staicPath,
        string startName = "", string? password = null)
    {
        if (liststrFile is not { Count: > 0 })
            return false;
        WholeFile.Write(strZip, stream =>
        {
            using var archive = new ZipOutputStream(stream) { IsStreamOwner = false };
            archive.SetLevel(ZipLevel);
            if (!string.IsNullOrEmpty(password))
                archive.Password = password;
            foreach (var folder in liststrFile)
                zip(folder, archive, staicPath, startName);
        });
        return true;
    }

    /// <summary>Adds the files of a folder to an open archive, with the suffix ".bin". Skips ".meta" files.</summary>
    public static bool zip(string strFile, ZipOutputStream s, string staticFile, string startName)
    {
        var kept = staticFile.LastIndexOf('/') + 1;
        foreach (var entry in Directory.GetFileSystemEntries(strFile))
        {
            if (Directory.Exists(entry))
                zip(entry, s, staticFile, startName);
            else if (Path.GetExtension(entry) != ".meta")
                Add(s, startName + ReplaceSuffix(entry.Replace('\\', '/')[kept..], ".bin"), File.ReadAllBytes(entry));
        }
        return true;
    }

    /// <summary>Unpacks an archive. If any entry would end up outside the folder, nothing is written.</summary>
    public static bool UPZipFileByPassword(string TargetFile, string fileDir, string? password = null)
    {
        using var archive = new ZipFile(TargetFile.Trim());
        if (!string.IsNullOrEmpty(password))
            archive.Password = password;

        var targets = new List<(ZipEntry Entry, string Path)>();
        foreach (ZipEntry entry in archive)
            targets.Add((entry, SafePath.TryJoin(fileDir, entry.Name, out var path)
                ? path
                : throw new InvalidDataException($"{TargetFile} is not unpacked: its entry '{entry.Name}' would leave the folder.")));

        foreach (var (entry, path) in targets)
        {
            Directory.CreateDirectory(entry.IsDirectory ? path : Path.GetDirectoryName(path)!);
            if (entry.IsDirectory)
                continue;
            WholeFile.Write(path, file => Unpack(archive, entry, file));
        }
        return true;
    }

    public static bool UPZipFile(string fileToUnZip, string zipedFolder, out string errorOut) =>
        UPZipFile(fileToUnZip, zipedFolder, null, out errorOut);

    /// <returns>False if it failed, together with the reason.</returns>
    public static bool UPZipFile(string fileToUnZip, string zipedFolder, string? password, out string errorOut)
    {
        errorOut = "";
        try
        {
            return UPZipFileByPassword(fileToUnZip, zipedFolder, password);
        }
        catch (Exception exception)
        {
            errorOut = exception.Message;
            return false;
        }
    }

    /// <summary>Deletes all archives below a folder.</summary>
    public static void OnDeleteZipByFlie(string fileToZip)
    {
        foreach (var file in Directory.GetFiles(fileToZip, "*", SearchOption.AllDirectories))
            if (Path.GetExtension(file) == ".zip")
                File.Delete(file);
    }

    static void Unpack(ZipFile archive, ZipEntry entry, Stream file)
    {
        using var content = archive.GetInputStream(entry);
        var crc = new Crc32();
        var buffer = new byte[1 << 16];
        for (int count; (count = content.Read(buffer)) > 0;)
        {
            crc.Update(new ArraySegment<byte>(buffer, 0, count));
            file.Write(buffer, 0, count);
        }
        if (crc.Value != entry.Crc)
            throw new InvalidDataException($"'{entry.Name}' in {archive.Name} is damaged.");
    }

    static void Add(ZipOutputStream archive, string name, byte[] content)
    {
        var crc = new Crc32();
        crc.Update(content);
        archive.PutNextEntry(new ZipEntry(name) { DateTime = Util.GetSvrDateTime(), Size = content.Length, Crc = crc.Value });
        archive.Write(content);
        archive.CloseEntry();
    }
}

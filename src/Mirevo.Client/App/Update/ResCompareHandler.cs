namespace Mirevo.Client.App;

/// <summary>Compares the local list of files with the server's.</summary>
public class ResCompareHandler(List<ResInfo> clientResList, List<ResInfo> serverResList)
{
    public List<ResInfo> _ClientResList = clientResList;
    public List<ResInfo> _ServerResList = serverResList;

    /// <param name="clientResFileArray">Lines of the local list.</param>
    public ResCompareHandler(string[]? clientResFileArray, string[]? serverResFileArray) : this(new List<ResInfo>(), new List<ResInfo>())
    {
        SplitResInfo(clientResFileArray, _ClientResList);
        SplitResInfo(serverResFileArray, _ServerResList);
    }

    /// <summary>Parses a list of files. Ignores lines with another format.</summary>
    /// <exception cref="FormatException">A size or class isn't a number.</exception>
    public static void SplitResInfo(string[]? ResFileArray, List<ResInfo> ResList)
    {
        foreach (var line in ResFileArray ?? [])
            if (line.Split('|') is [var name, var md5, var size, var type])
                ResList.Add(new ResInfo { _Name = name, _MD5 = md5, _Size = int.Parse(size), _Type = (ResInfo.ResType)int.Parse(type) });
    }

    /// <param name="diffList">Receives the server's entries of this class that are missing or different locally.</param>
    /// <returns>True if there are no differences.</returns>
    public bool TryMatch(ResInfo.ResType type, List<ResInfo> diffList)
    {
        diffList.Clear();
        var here = _ClientResList.Where(info => info._Type == type).Select(Identity).ToHashSet();
        foreach (var info in _ServerResList)
        {
            if (info._Type != type || here.Remove(Identity(info)))
                continue;
            info._index = diffList.Count;
            diffList.Add(info);
        }
        Log.Info($"{type}:文件对比完成，差异数:{diffList.Count}");
        return diffList.Count == 0;

        static (string, string, long) Identity(ResInfo info) => (info._Name, info._MD5, info._Size);
    }
}

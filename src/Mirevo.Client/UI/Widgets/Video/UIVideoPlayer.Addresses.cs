namespace Mirevo.Client.UI;

/// <summary>Finds video addresses for other windows. These methods block until the server answers.</summary>
public partial class UIVideoPlayer
{
    static readonly HttpClient _http = new() { Timeout = TimeSpan.FromSeconds(3) };

    /// <summary>Returns where to play a video: from the device, or from the first server that has it.</summary>
    /// <returns>Empty if no server has it.</returns>
    public static string PackCNDPath(string res)
    {
        var own = ResUtility.DataPath + res;
        return File.Exists(own) ? own : Array.Find(Array.ConvertAll(Cdns, cdn => AddressOf(cdn, res)), UrlIsExist) ?? "";
    }

    /// <summary>Returns false only if the server clearly says so, because some servers refuse this kind of request.</summary>
    public static bool UrlIsExist(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return false;
        try
        {
            using var answer = _http.Send(new HttpRequestMessage(HttpMethod.Head, address));
            var status = (int)answer.StatusCode;
            return status == 200 || status >= 400 && status != 404;
        }
        catch (Exception exception) when (exception is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }

    static string AddressOf(string cdn, string file) => $"{cdn}{FileDownloadMgr.VirtualRes}{FileDownloadMgr.NotVerFolder}{file}";
}

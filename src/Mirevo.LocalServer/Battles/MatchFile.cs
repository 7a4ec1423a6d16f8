namespace Mirevo.LocalServer.Battles;

static class MatchFile
{
    /// <summary>One that can't be deleted takes up space, but costs nobody a match.</summary>
    public static void Delete(string path, Action<string> log)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"{path} can't be deleted: {error.Message}");
        }
    }
}

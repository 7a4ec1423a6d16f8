namespace Mirevo.LocalServer;

static class Texts
{
    public static bool IsPlain(string text, int longest) =>
        text.Length > 0 && text.Length <= longest && !text.Any(char.IsControl);
}

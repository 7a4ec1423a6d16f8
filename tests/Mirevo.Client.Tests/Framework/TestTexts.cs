namespace Mirevo.Client.Tests.Framework;

/// <summary>Gives the client some texts while a test runs.</summary>
public sealed class TestTexts : IDisposable
{
    public TestTexts(params (string Key, string Text)[] texts)
    {
        Localization.Texts.Clear();
        foreach (var (key, text) in texts)
            Localization.Texts[key] = text;
    }

    public void Dispose() => Localization.Texts.Clear();
}

namespace Mirevo.Client.Framework;

/// <summary>The encoding that an <see cref="InputFieldFliter"/> uses to detect wide characters.</summary>
public enum CodingType
{
    UTF8 = 1,
    ASCII = 2,
    Unicode = 3,
    GB = 4,
}

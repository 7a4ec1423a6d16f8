namespace Mirevo.Client.Framework;

/// <summary>The encoding by which an <see cref="InputFieldFliter"/> tells wide characters.</summary>
public enum CodingType
{
    UTF8 = 1,
    ASCII = 2,
    Unicode = 3,
    GB = 4,
}

namespace Mirevo.Client.Framework;

public enum ArgType
{
    Unsupported = 0,
    Bool = 1,
    Int = 2,
    Uint = 3,
    Long = 4,
    Float = 5,
    String = 6,
    Object = 7,
}

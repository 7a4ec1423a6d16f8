using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

[Authored]
public abstract class Ware
{
    public string Name = "";
}

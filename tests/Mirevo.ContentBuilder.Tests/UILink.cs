using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

public class UILink : Component
{
    [Authored]
    public class Link
    {
        public string name = "";
        public Node? target;
    }

    public Link[] links = [];

    public Node? Get(string name) => Find(name);

    public T? Get<T>(string name) where T : Component, new() => Find(name)?.GetOrAdd<T>();

    public Node? Find(string name) => Array.Find(links, link => link.name == name)?.target;
}

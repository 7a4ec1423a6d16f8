namespace Mirevo.Desktop.Tests.Host;

public sealed class InstanceLockTests : IDisposable
{
    readonly HostFolders folders = new(Directory.CreateTempSubdirectory("mirevo-lock-").FullName);

    public void Dispose() => Directory.Delete(folders.Root, recursive: true);

    [Fact]
    public void AFolderBelongsToOneProgramAtATime()
    {
        using (var first = InstanceLock.Take(folders))
            Assert.True(first != null && InstanceLock.Take(folders) == null);
        using var next = InstanceLock.Take(folders);
        Assert.NotNull(next);
    }

    /// <summary>Else the player would look for a program that doesn't run.</summary>
    [Fact]
    public void AFolderThatCannotBeWrittenIsNotTaken()
    {
        Directory.CreateDirectory(Path.Combine(folders.Root, "instance.lock"));
        Assert.Throws<FormatException>(() => InstanceLock.Take(folders));
    }
}

namespace Mirevo.Desktop.Tests.Host;

public sealed class InstanceLockTests : IDisposable
{
    readonly HostFolders _folders = new(Directory.CreateTempSubdirectory("mirevo-lock-").FullName);

    public void Dispose() => Directory.Delete(_folders.Root, recursive: true);

    [Fact]
    public void AFolderBelongsToOneProgramAtATime()
    {
        using (var first = InstanceLock.Take(_folders))
            Assert.True(first != null && InstanceLock.Take(_folders) == null);
        using var next = InstanceLock.Take(_folders);
        Assert.NotNull(next);
    }

    /// <summary>Else the player would look for a program that doesn't run.</summary>
    [Fact]
    public void AFolderThatCannotBeWrittenIsNotTaken()
    {
        Directory.CreateDirectory(Path.Combine(_folders.Root, "instance.lock"));
        Assert.Throws<FormatException>(() => InstanceLock.Take(_folders));
    }
}

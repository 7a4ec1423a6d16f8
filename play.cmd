@dotnet run --project "%~dp0src\Mirevo.Desktop" -c Release -- %*

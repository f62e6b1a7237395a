#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux
#:property PublishAot=false

// Puts the five pictures that postcard.visit takes on one card for the README, the park above the others:
//     bash .ci/run tests/Visits/postcard.visit && dotnet run docs/postcard.cs
using SkiaSharp;

const int Width = 1440, Gap = 12, Small = (Width - Gap) / 2, High = Width * 9 / 16, Low = Small * 9 / 16;

using var card = new SKBitmap(Width, High + 2 * (Gap + Low));
using var canvas = new SKCanvas(card);
canvas.Clear(SKColors.White);
Put(1, SKRect.Create(0, 0, Width, High));
for (int i = 0; i < 4; i++) Put(i + 2, SKRect.Create(i % 2 * (Small + Gap), High + Gap + i / 2 * (Low + Gap), Small, Low));
using var file = File.Create("docs/postcard.jpg");
card.Encode(file, SKEncodedImageFormat.Jpeg, quality: 80);

// The middle of a picture, as much as the place has room for.
void Put(int number, SKRect place)
{
    using var picture = SKImage.FromEncodedData($"artifacts/ci/postcard/{number}.png");
    float width = picture.Height * place.Width / place.Height;
    var middle = SKRect.Create((picture.Width - width) / 2, 0, width, picture.Height);
    canvas.DrawImage(picture, middle, place, new SKSamplingOptions(SKCubicResampler.Mitchell));
}

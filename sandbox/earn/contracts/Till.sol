// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

interface Asset {
    function transfer(address to, uint256 value) external returns (bool);
    function transferFrom(address from, address to, uint256 value) external returns (bool);
}

/// Takes and gives out assets. The zero address stands for Ether.
abstract contract Till {
    function take(address asset, uint256 amount) internal {
        require(msg.value == (asset == address(0) ? amount : 0), "The Ether that came is not what was offered");
        if (asset != address(0)) Asset(asset).transferFrom(msg.sender, address(this), amount);
    }

    function give(address asset, uint256 amount) internal {
        if (asset != address(0)) {
            Asset(asset).transfer(msg.sender, amount);
        } else {
            (bool sent, ) = msg.sender.call{value: amount}("");
            require(sent, "The Ether was not taken");
        }
    }
}
